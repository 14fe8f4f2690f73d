using brav.vrk.guild;
using Engine;

namespace game.ui.uidata.guild;

/// <summary>A page or dialog of the guild screen. Panes only queue requests; the screen gets the answers.</summary>
/// <param name="setLock">Shows or hides the screen's blocker.</param>
public abstract class GuildPane(Node root, Action<bool> setLock)
{
    public bool isShown => root.Active;

    /// <summary>The screen shows no pane without an account.</summary>
    protected static GuildControl guild => LocalPlayer.account!.guildControl;

    protected static GuildDetailData mainInfo => guild.selfInfo.mainInfo;

    public void setActive(bool active) => root.Active = active;

    protected static bool hasRight(AUTHORITY_TYPE right) => GuildAuthorityInfoReader.getInstance().checkHaveRoot(right);

    protected void onClose() => setActive(false);

    /// <summary>Queues the commands and blocks the screen until they are answered.</summary>
    protected void request(params ReadOnlySpan<Command> commands)
    {
        setLock(true);
        foreach (var command in commands)
            Requests.send(command);
    }
}

/// <summary>The page of one tab.</summary>
public abstract class GuildPage(Node root, Action<bool> setLock) : GuildPane(root, setLock)
{
    /// <summary>Runs when the tab is selected, after the page has been activated.</summary>
    public abstract void show();
}
