using Engine;
using Engine.Widgets;

/// <summary>
/// Shows a text on the screen; the native side calls it by name. The text itself isn't logged, because it may be the
/// answer to a sign-in, with its token.
/// </summary>
public static class DebugUtil
{
    public static void ShowMsg(string data)
    {
        Log.Info("LoginCallback success1");
        show("showMsgText", data, "showText exception");
        show("showMsgText2", data, "show2Text exception");
    }

    private static void show(string nodeName, string data, string failure)
    {
        if (World.Find(nodeName) is not { } node)
        {
            Log.Info(failure);
            return;
        }

        var label = node.Get<Label>();
        Log.Info($"{label}");
        if (label != null)
            label.Text = data;
    }
}
