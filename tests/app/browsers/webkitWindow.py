#!/usr/bin/python3
"""A window of WebKit for its driver, with the file system that it leaves switched off."""

import sys

import gi

gi.require_version("Gtk", "3.0")
gi.require_version("WebKit2", "4.1")
from gi.repository import Gtk, WebKit2

NEEDED = {"StorageAPI", "FileSystem", "AccessHandle"}


def settings():
    features = WebKit2.Settings.get_all_features()
    chosen = WebKit2.Settings()
    for at in range(features.get_length()):
        feature = features.get(at)
        if feature.get_identifier() in NEEDED:
            chosen.set_feature_enabled(feature, True)
    return chosen


folder = sys.argv[1]
data = WebKit2.WebsiteDataManager(base_data_directory=folder, base_cache_directory=folder)
context = WebKit2.WebContext(website_data_manager=data)
context.set_automation_allowed(True)
view = WebKit2.WebView(web_context=context, is_controlled_by_automation=True, settings=settings())
context.connect("automation-started", lambda _, session: session.connect("create-web-view", lambda _: view))
window = Gtk.Window(default_width=390, default_height=844)
window.add(view)
window.connect("destroy", Gtk.main_quit)
window.show_all()
Gtk.main()
