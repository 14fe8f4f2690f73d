using brav.conf;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata;

/// <summary>Warns that this is a test version. Shown until the player has accepted it once.</summary>
public sealed class LoginWarningUIData : UIBaseData
{
    private const string ACCEPTED = "loginWarning";

    public static bool isEnabled() => WebConfig.Instance.prePublish && !Preferences.Has(ACCEPTED);

    protected override void Initialize()
    {
        Node.OnClick("enter", handleEnter);
        Node.OnClick("close", handleEnter);
        Node.OnClick("quit", () => Platform.IsQuitting = true);
    }

    private void handleEnter()
    {
        Preferences.Set(ACCEPTED, ACCEPTED);
        closeSelf();
    }
}
