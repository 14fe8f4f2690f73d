using Assets.Scripts.game.ui.uidata.battle;
using brav.debug.profile;
using brav.vrk.battle.logic.net;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.battle;

/// <summary>A developer's read-outs: the frame mode, the link, and the memory use with the command queue.</summary>
internal sealed class DebugLabels(Node screen)
{
    private const float M_PER_BITS = 1024 * 1024;
    private const ushort MEMORY_LOG_ID = 7;

    private static readonly LangText[] m_modes =
        [BattleStringTable.Single, BattleStringTable.Online, BattleStringTable.Video, BattleStringTable.Verify];

    private static readonly LangText[] m_linkStates =
    [
        BattleStringTable.AlreadyClosed,
        BattleStringTable.WaitingReConnect,
        BattleStringTable.AreConnect,
        BattleStringTable.TheConnect,
    ];

    private readonly Label m_mode = screen.Need<Label>("Mode");
    private readonly Label m_linkState = screen.Need<Label>("LinkState");
    private readonly Label m_lblCommand = screen.Need<Label>("CommandDebugInfo");
    private double m_lastPrintCommandTime = -1;

    public void reset() => m_mode.Enabled = m_linkState.Enabled = false;

    public void update(Battle battle)
    {
        updateCommandDebugText(battle);
        if (m_mode.Enabled)
            m_mode.SetText(m_modes.ElementAtOrDefault((int)battle.frame.getFrameMode())?.getText());
        if (!m_linkState.Enabled)
            return;
        var link = m_linkStates[(int)BattleSessionModule.getInstance().getSession().getLinkState()];
        var login = LocalPlayer.account is { isLogin: true } ? BattleStringTable.HasLogin : BattleStringTable.NotLogin;
        m_linkState.setFormat("{0}: {1}", link.getText(), login.getText());
    }

    private static string getCommandDebugText(Battle battle)
    {
        var profile = ProfileModule.getInstance();
        var memory = $"G:{gc.count()} - H:{gc.heapSize() / M_PER_BITS:0.00} M - F:{gc.freeSize() / M_PER_BITS:0.00} M"
            + $" - R:{gc.disableRefCount()}";
        if (profile.profileFlag)
            logMemory(profile, memory);
        return $"A:{profile.frameJitter.average} - M:{profile.frameJitter.max} - J:{profile.getJitterDelay()}"
            + $" - F:{battle.frame.getCurrentFrame()} - T:[{DateTime.Now:HH:mm:ss}] \n{memory}\n"
            + $"{CommandModule.getInstance().getDebugInfo()}";
    }

    private static void logMemory(ProfileModule profile, string line)
    {
        var messages = ClassObjectPool<Message>.getInstance();
        var message = messages.get().ID(MEMORY_LOG_ID);
        new UTF8String(line).dump(message);
        profile.addBinLog(message);
        messages.release(message);
    }

    private void updateCommandDebugText(Battle battle)
    {
        if (!gc.gcInfo)
        {
            m_lblCommand.Text = "";
        }
        else if (World.Now - m_lastPrintCommandTime > 1)
        {
            m_lastPrintCommandTime = World.Now;
            m_lblCommand.Text = getCommandDebugText(battle);
        }
    }
}
