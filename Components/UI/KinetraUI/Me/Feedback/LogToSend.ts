import { type AppImpl, Log, taggedLog } from "@framework";
import { askForStorage } from "@ui/Root/Devices/bluetoothPermissions";

type Parts = {
  app: AppImpl;
  /** Names the owner in the log. */
  tag: string;
  /** Text to be written to the log before it is sent. */
  newHeader?(): string;
  onChange(): void;
};

/** The app's log, to be sent along with a message. On Android this needs the permission to use the storage. */
export class LogToSend {
  isIncluded = true;
  path = "";
  private isAllowed = false;
  private search: Promise<void> = Promise.resolve();

  constructor(private readonly parts: Parts) {}

  find() {
    const permissions = this.parts.app.getPermissionManager();
    this.search = this.take(permissions.checkWriteExternalStoragePermission());
  }

  readonly toggle = async () => {
    await this.search;
    this.change(!this.isIncluded);
    if (!this.isAllowed)
      await this.take(
        askForStorage(this.parts.app, "root_view_android_write_external_storage_permission_alert_message"),
      );
  };

  private async take(answer: Promise<boolean>) {
    this.isAllowed = await answer;
    if (this.isAllowed) await this.findPath();
    this.change(this.isAllowed);
  }

  private async findPath() {
    const { tag, newHeader } = this.parts;
    try {
      this.path = await Log.getLogPath(newHeader?.());
    } catch (error) {
      taggedLog(tag).log(`failed to log path with error: ${Log.inspect(error)}`);
    }
  }

  private change(isIncluded: boolean) {
    this.isIncluded = isIncluded;
    this.parts.onChange();
  }
}
