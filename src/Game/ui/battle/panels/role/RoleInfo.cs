/*
 * Fills the hero's panel from the battle unit: setData reads the attributes, shield and magic gas
 * and pushes them into the widgets, keeping no copy of the hero. Whether the gas is full is worked
 * out once and shared, because it changes both the health bar and the orbs. Optional parts are
 * looked up at construction and skipped when the prefab lacks them. The colour managers choose the
 * bar colours, and the nested orb class draws one unit of gas each.
 */
using brav.vrk.battle.logic.attribute;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.battle;

namespace game.ui.common;

/// <summary>A hero's name, level, bars and magic gas. The account id, the card badge and the curse mark are optional.</summary>
public sealed class RoleInfo(Node go)
{
    private const int MAX_MOQI_CNT = 3;
    /// <summary>
    /// The gas that one orb holds; with three orbs the gas counts as full from 300.
    /// </summary>
    private const int PER_UNIT_MOQI_MAX = 100;

    private static readonly Color m_moqi_color = new Rgba(138, 85, 202);

    private readonly HPColorManager hpColorManager = new(UNIT_TYPE.HT_HERO);
    private readonly MPColorManager mpColorManager = new();
    private readonly Label? m_accountID = go.Find<Label>("AccountID");
    private readonly Label m_rolename = go.Need<Label>("Role_Name");
    private readonly TouchArea m_headIcon = go.Need<TouchArea>("Exp_Bg");
    private readonly Sprite m_exp_bar = go.Need<Sprite>("Exp_Bg/Exp_Bar");
    private readonly Label m_exp_value = go.Need<Label>("Exp_Bg/Exp_Value");
    private readonly Node m_hp = go.Need("Role_Hp");
    /// <summary>
    /// Sits on the same node as the slider below: the sprite gives colour and width, the slider
    /// holds the share.
    /// </summary>
    private readonly Sprite m_hpSpr = go.Need<Sprite>("Role_Hp/Role_Hp_Bar");
    private readonly Slider m_hp_bar = go.Need<Slider>("Role_Hp/Role_Hp_Bar");
    private readonly Slider m_roleShield_bar = go.Need<Slider>("Role_Hp/Role_Shield_Bar");
    private readonly Label m_hp_value = go.Need<Label>("Role_Hp/Role_Hp_Value");
    private readonly Node m_hp_tail = go.Need("Role_Hp/Role_Hp_Tail");
    private readonly Node m_hp_tail_Effects = go.Need("Role_Hp/Role_Hp_Tail/Effects");
    private readonly Sprite m_mpSpr = go.Need<Sprite>("Role_Mp/Role_Mp_Bar");
    private readonly Slider m_mp_bar = go.Need<Slider>("Role_Mp/Role_Mp_Bar");
    private readonly Label m_mp_value = go.Need<Label>("Role_Mp/Role_Mp_Value");
    private readonly MoqiInfo[] m_moqiInfos = go.numbered("Moqi/Grid/item", MAX_MOQI_CNT, orb => new MoqiInfo(orb));
    private readonly SeasonCardBadge? m_cardBadge = go.Find("CardDesc") is { } card ? new(card) : null;
    private readonly CurseInfo? m_curseInfo = go.Find("CurseInfo") is { } curse ? new(curse) : null;

    /// <summary>Returns the hero's progress towards its next level, in [0, 1].</summary>
    public static float getExpShare(BattleUnit hero) =>
        hero.attribute.getExp().shareOf(ExpInfoReader.getInstance().getLevelUpNeedExp(hero.attribute.level));

    public void setActive(bool active) => go.Active = active;

    /// <summary>
    /// Switches the touch area over the level and experience ring, not the whole panel.
    /// </summary>
    public void setClickable(bool clickable) => m_headIcon.Enabled = clickable;

    public void setCurseInfoActive(bool active) => m_curseInfo?.setActive(active);

    public void setRoleName(string name) => m_rolename.Text = name;

    public void setData(BattleUnit hero)
    {
        var account = LocalPlayer.account;
        // Without an account the format has no placeholder, so the 0 passed for the ID is not
        // shown and the label is empty.
        m_accountID?.setFormat(account == null ? "" : "ID：{0}", account?.userID ?? 0);
        setRoleName(hero.nickname());
        m_exp_bar.Fill = getExpShare(hero);
        m_exp_value.setNumber(hero.attribute.level);

        var gas = hero.asHero().magicGas.gas;
        // At this point the orbs give way to the effect on the health bar, so both setHp and the
        // loop below need the result.
        var isGasFull = gas >= MAX_MOQI_CNT * PER_UNIT_MOQI_MAX;
        setHp(hero, isGasFull);
        setMp(hero);
        for (var i = 0; i < MAX_MOQI_CNT; i++)
        {
            m_moqiInfos[i].setActive(!isGasFull);
            // Each orb subtracts the gas held by those before it. With 150 gas the ratios are 1.5,
            // 0.5 and -0.5: the first orb glows, the second is half full and the third is empty.
            // The ratio is therefore not limited to the range from 0 to 1.
            m_moqiInfos[i].setRatio((gas - i * PER_UNIT_MOQI_MAX) / (float)PER_UNIT_MOQI_MAX);
        }
        m_cardBadge?.update(hero);
    }

    private void setHp(BattleUnit hero, bool isGasFull)
    {
        var hp = hero.attribute.hp;
        var max = hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP);
        m_hp_bar.Value = hp.shareOf(max);
        // Measured against maximum health, like the health bar, so equal lengths on the two bars
        // mean equal points.
        m_roleShield_bar.Value = hero.shield.getTotalValue().shareOf(max);
        // Reads the share back from the slider, so the slider has to be set first. Full gas
        // overrides the colour that the health would give.
        m_hpSpr.Color = isGasFull ? m_moqi_color : hpColorManager.getColor(m_hp_bar.Value);
        m_hp_value.setFormat("{0}/{1}", hp, max);
        UIParticle.setActive(m_hp, isGasFull);
        UIParticle.setActive(m_hp_tail, isGasFull);
        // Puts the effects at the end of the filled part: half health on a bar 200 wide gives X =
        // 100. Y and Z keep their values.
        m_hp_tail_Effects.LocalPosition = m_hp_tail_Effects.LocalPosition with { X = m_hp_bar.Value * m_hpSpr.Width };
    }

    private void setMp(BattleUnit hero)
    {
        var mp = hero.attribute.mp;
        var max = hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_MP);
        m_mp_bar.Value = WidgetExtensions.shareOf(mp, max);
        // Takes the whole hero, unlike the health colour, which depends on the share alone.
        m_mpSpr.Color = mpColorManager.getColor(hero);
        m_mp_value.setFormat("{0}/{1}", mp, max);
    }

    /// <summary>One orb of magic gas; it glows when it is full.</summary>
    private sealed class MoqiInfo(Node go)
    {
        private readonly Sprite m_light = go.Need<Sprite>("light");
        private readonly Sprite m_fill = go.Need<Sprite>("bg");

        public void setActive(bool active) => go.Active = active;

        public void setRatio(float ratio)
        {
            m_fill.Fill = ratio;
            // A ratio above 1 counts as full too, since lower orbs exceed 1 once the gas passes
            // them.
            m_light.Enabled = ratio >= 1;
            UIParticle.setActive(go, ratio >= 1);
        }
    }
}
