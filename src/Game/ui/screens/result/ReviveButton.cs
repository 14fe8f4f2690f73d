using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.battle;

/// <summary>Revives the hero by the cheapest means: the day's free revival, a revival coin, or diamonds.</summary>
internal sealed class ReviveButton
{
    private readonly Node m_node;
    private readonly Button m_button;
    private readonly Label m_count;
    private readonly Label m_remainCount;

    /// <summary>Indexed by <see cref="MODE"/>.</summary>
    private readonly Node[] m_modeMarks;

    /// <summary>Held while the server is asked whether the hero may revive.</summary>
    private readonly RequestLock m_request;

    private BattleUnit? m_hero;
    private MODE m_mode;
    private bool m_isReviving;

    public ReviveButton(Node node)
    {
        m_node = node;
        m_button = node.OnClick("bg", revive).Need<Button>();
        m_request = new(isHeld => m_button.IsEnabled = !isHeld);
        m_count = node.Need<Label>("Count");
        m_remainCount = node.Need<Label>("RemainCount");
        m_modeMarks = [node.Need("Free"), node.Need("Sprite"), node.Need("Diamond")];
    }

    private enum MODE : byte
    {
        FREE,
        RCASH,
        DIAMOND,
    }

    public bool isOffered => m_node.Active;

    /// <summary>Whether the player has asked for a revival that may still come.</summary>
    public bool isPending => m_request.isHeld
        || FrameCommandUtils.isUnderWay(ActionType.AT_REVIVE) || FrameCommandUtils.isUnderWay(ActionType.AT_DIAMOND_REVIVE);

    /// <param name="hero">The dead hero; null hides the button. After a lost connection, it may have settled already.</param>
    public void show(BattleUnit? hero)
    {
        m_hero = hero;
        m_isReviving = false;
        m_node.Active = hero?.getBattle().floor.couldRevive() == true
            && !hero.isEnterSummation() && !BattleUIUtils.isMagicGasChange(hero);
        if (m_node.Active && hero!.shouldSaveDB())
            showPrice(hero);
    }

    public bool onBattleReviveCommandFinish(BattleReviveCommandFinishEvent e)
    {
        m_isReviving = e.result;
        return true;
    }

    private void showPrice(BattleUnit hero)
    {
        var (coins, diamonds) = (LocalPlayer.character!.getCharDetailData().rcash, hero.asHero().charDetailData.mcash);
        var free = LocalPlayer.account!.dailyRecordControl.getFreeReviveCount();
        var price = (int)GlobalConfigReader.getInstance().revive_mcash_nums;
        var remaining = Math.Max(0, LocalPlayer.character!.reviveCount - hero.asHero().revive.getReviveTimes());
        var canRevive = remaining > 0 && (free > 0 || coins > 0 || diamonds >= price);

        (m_mode, var count) = (canRevive, free, coins) switch
        {
            (true, > 0, _) => (MODE.FREE, free),
            (true, _, <= 0) => (MODE.DIAMOND, price),
            _ => (MODE.RCASH, coins),
        };
        m_button.IsEnabled = canRevive;
        m_count.Text = $"x{count}";
        m_remainCount.Text = remaining.ToString();
        foreach (var (index, mark) in m_modeMarks.Index())
            mark.Active = index == (int)m_mode;
    }

    private void revive()
    {
        // A hero who is about to settle won't rise any more.
        if (m_isReviving || m_request.isHeld || m_hero == null || FrameCommandUtils.isUnderWay(ActionType.AT_ENTER_SUMMATION))
            return;
        if (m_mode == MODE.DIAMOND)
        {
            m_isReviving = true;
            Cmd_Frame.sendDiamondRevive(m_hero.handle);
            return;
        }
        m_request.send(new BattleReviveCommand(m_hero, (byte)m_mode));
    }
}
