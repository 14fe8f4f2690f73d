using brav.vrk.battle.logic.net;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.battle;

/// <summary>The bag button, and the area that takes its place while a skill is aimed: releasing there cancels the skill.</summary>
internal sealed class RightSidebar
{
    private static readonly Color m_green = new(0.05f, 1, 0, 0.8f);
    private static readonly Color m_while = new(1, 1, 1, 0.8f);

    private readonly Node m_go;
    private readonly Node m_bag;
    private readonly Sprite m_bag_NewInfo;
    private readonly Sprite m_cancelSkill;

    public RightSidebar(Node go)
    {
        m_go = go;
        m_bag = go.Need("Bag");
        m_bag_NewInfo = go.Need<Sprite>("Bag/NewInfo");
        m_cancelSkill = go.Need<Sprite>("CancelSkill");
        m_bag.onRelease(m_bag, openBag);
        Listener.Of(m_cancelSkill.Node).DragOver = (_, _) => armCancel(true);
        Listener.Of(m_cancelSkill.Node).DragOut = (_, _) => armCancel(false);
    }

    public void setActive(bool active) => m_go.Active = active;

    public void showCancelArea(bool isShown)
    {
        m_cancelSkill.Node.Active = isShown;
        m_cancelSkill.Color = m_while;
    }

    public void hideButtons() => m_bag.Active = m_cancelSkill.Node.Active = false;

    public void update(BattleUnit hero)
    {
        m_bag_NewInfo.Enabled = checkBagNewInfo(hero);
        m_bag.Active = !m_cancelSkill.Node.Active && canShowBag(hero);
    }

    private static bool canShowBag(BattleUnit hero) =>
        hero.unitBattleUIControl is { showBag: true } && hero.shouldSaveDB()
        && (LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_SHOW_BAG) || !hero.getBattle().floor.isNoviceLevel());

    private static bool checkBagNewInfo(BattleUnit hero)
    {
        if (hero.asHero().attributeIncrease.point > 0)
            return true;
        return hero.asHero().bag.hasNewItem()
            || (LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_SK7) && LocalPlayer.account?.amuletControl.checkFreeLottery() == true);
    }

    private static void openBag()
    {
        UIModule.getInstance().openOverlay(UIPaths.BAG, new BagUIData.BagUIDataParams(BagUIData.DetailType.Normal));
        if (LocalPlayer.battle is { } battle)
            BattleSessionModule.getInstance().getSession()?.sendRecordTutorialStepCommand(
                (int)battle.frame.getCurrentFrame(), "open bag");
    }

    private void armCancel(bool isArmed)
    {
        LocalPlayer.battle?.skillPrepare.cancelCasting = isArmed;
        m_cancelSkill.Color = isArmed ? m_green : m_while;
    }
}
