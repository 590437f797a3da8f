/*
 * Shows a pager whose first page plays a film drawn by a component, followed by three plain
 * coloured pages. The pager reports its page into state, which pauses the film on any page but the
 * first. The buttons go the other way: they call the pager and the film through refs.
 */
import { useRef, useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { Pager, type PagerHandle } from "#phone/pager";
import { type DrawnFilm, Video, type VideoHandle } from "#phone/video";
import { Action } from "./Action";

const film: DrawnFilm = {
  duration: 2,
  // At `time` 0.5 the ball is at 20 %, and at the duration of 2 it reaches 80 %.
  Scene: ({ time }) => <View style={[styles.ball, { left: `${time * 40}%` }]} />,
};

export function Films() {
  const pager = useRef<PagerHandle>(null);
  const video = useRef<VideoHandle>(null);
  // Counts from 0, so the text adds 1.
  const [page, setPage] = useState(0);
  const [ended, setEnded] = useState(0);
  return (
    <>
      <Text>{`Page ${page + 1}, film ended ${ended} times`}</Text>
      <View style={styles.pager}>
        <Pager ref={pager} onPageChanged={setPage}>
          <Video
            ref={video}
            source={film}
            paused={page !== 0}
            onEnd={() => setEnded(ended + 1)}
            style={styles.page}
          />
          {["#dce8c0", "#c9d8e8", "#e8d0c9"].map((backgroundColor) => (
            <View key={backgroundColor} style={[styles.page, { backgroundColor }]} />
          ))}
        </Pager>
      </View>
      <Action name="Next page" onPress={() => pager.current?.setPage(page + 1)} />
      <Action name="Film from the start" onPress={() => video.current?.seek(0)} />
    </>
  );
}

const styles = StyleSheet.create({
  pager: { height: 230 },
  page: { flex: 1, backgroundColor: "#333" },
  ball: {
    position: "absolute",
    top: 90,
    width: 50,
    height: 50,
    borderRadius: 25,
    backgroundColor: "#bdd731",
  },
});
