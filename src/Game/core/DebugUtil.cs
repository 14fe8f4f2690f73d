using Engine;
using Engine.Widgets;

/// <summary>Shows a text on the screen and in the engine's log; the platform's side calls it by name.</summary>
public static class DebugUtil
{
    public static void ShowMsg(string data)
    {
        Log.Info("LoginCallback success1 : " + data);
        show("showMsgText", data, "showText exception ");
        show("showMsgText2", data, "show2Text exception ");
    }

    private static void show(string nodeName, string data, string failure)
    {
        if (World.Find(nodeName) is not { } node)
        {
            Log.Info(failure + data);
            return;
        }

        var label = node.Get<Label>();
        Log.Info($"{label}");
        if (label != null)
            label.Text = data;
    }
}
