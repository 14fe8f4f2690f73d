/*
 * Opens the debug window with its input field ready and queues four sample lines, which the window
 * then shows at one line per frame.
 */
using brav.debug;
using game.ui.uidata;

namespace game.ui.samples;

[SampleOf(UIPaths.DEBUG_WINDOW)]
public sealed class DebugWindowSample : ScreenSample
{
    protected override void open()
    {
        CommonUIModule.getInstance().open(UIPaths.DEBUG_WINDOW);
        var window = CommonUIModule.getInstance().getUIData<DebugWindowUIData>()!;
        window.openInput();
        foreach (var line in (string[])["gun 4", "lvup 20", "additem 2101 5", "record on"])
            window.logMessage(line, LOG_TYPE.LT_LOG);
    }
}
