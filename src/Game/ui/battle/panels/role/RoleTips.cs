using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.battle;

/// <summary>What the role panel shows while it is held: the magic gas tip, and the experience in place of the level.</summary>
internal sealed class RoleTips
{
    private const int GAS_FOR_HINT = 100;
    private const float LEAST_SHOWN_EXP = 0.1f;

    /// <summary>How long the warning of magic gas stays, whatever the player does meanwhile.</summary>
    private const float READING_SECONDS = 10;

    private readonly Node m_moqiTip;
    private readonly Label m_charLevel_lbl;
    private readonly Label m_charExp_lbl;
    private float m_readingTime;

    public RoleTips(Node roleInfo)
    {
        m_moqiTip = roleInfo.Need("Moqi/Tips/Tips");
        m_charLevel_lbl = roleInfo.Need<Label>("Exp_Bg/Exp_Value");
        m_charExp_lbl = roleInfo.Need<Label>("Exp_Bg/Exp_Percent");
        Listener.Of(roleInfo.Need("Moqi")).Pressed = onPressMoqi;
        Listener.Of(roleInfo.Need("Exp_Bg")).Pressed = onPressLevel;
    }

    /// <summary>
    /// Explains magic gas when the first orb is full. Any key or window closes a tip, so this one returns until there was time
    /// to read it or the player has touched it.
    /// </summary>
    public void update(BattleUnit hero)
    {
        if (hero.asHero().magicGas.gas < GAS_FOR_HINT || LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_MOQI))
            m_readingTime = 0;
        else if (m_readingTime >= READING_SECONDS || (m_readingTime > 0 && BagUIUtils.isTipTouched()))
            TutorialControl.finishTutorialCommand((byte)TUTORIAL_FLAG.TF_MOQI);
        else if (BagUIUtils.getShownTip() is { } tip)
            m_readingTime += tip == Tip.Moqi ? World.Delta : 0;
        else if (UIModule.getInstance().getTop() is BattleUIdata)
            showMoqiTip(hero);
    }

    private void showMoqiTip(BattleUnit hero) =>
        BagUIUtils.showTip(Tip.Moqi, hero.asHero().magicGas.gas, m_moqiTip.WorldPosition, hero);

    private void onPressMoqi(Node go, bool isPressed)
    {
        if (!isPressed)
            BagUIUtils.hideTip();
        else if (LocalPlayer.hero is { } hero)
            showMoqiTip(hero);
    }

    private void onPressLevel(Node go, bool isPressed)
    {
        var hero = isPressed ? LocalPlayer.hero : null;
        m_charLevel_lbl.Node.Active = hero == null;
        m_charExp_lbl.Node.Active = hero != null;
        if (hero != null)
            m_charExp_lbl.Text = Math.Max(RoleInfo.getExpShare(hero), LEAST_SHOWN_EXP).ToString("P1");
    }
}
