/*
 * Fills the widgets over one creature from the unit's current state. The HUD belongs to a pool and
 * can go to a different unit in the next frame, so setData and setName must both run after each
 * assignment and set or hide every part, or something of the previous unit would remain.
 * Visibility is mostly switched through alpha or setVisible while the nodes stay active. A click
 * on the name talks to the NPC remembered by the last setData.
 */
using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata.battle;

/// <summary>The bars and the name over a creature.</summary>
public sealed class CreatureHUD : HUD<CreatureHUD>, IHudNotice
{
    public static readonly Color NAME_NORMAL = Color.White;
    public static readonly Color NAME_TEAM = new Rgba(100, 223, 255);

    /// <summary>The camp's NPC who announces new mail.</summary>
    [RowOf<UnitInfo>] private const uint PRIEST_ID = 41;
    private const float SPELL_BACKGROUND_ALPHA = 0.6f;

    /// <summary>
    /// One colour set, that of the monsters, serves heroes as well.
    /// </summary>
    private readonly HPColorManager hpColorManager = new(UNIT_TYPE.HT_WILDLING);
    private readonly Widget m_rootWidget;
    private readonly Slider m_hpSlider;
    private readonly Sprite m_hpSpr;
    private readonly Slider m_shield_bar;
    private readonly Sprite m_shieldSpr;
    private readonly Slider m_spellSlider;
    private readonly Sprite m_spellSpr;
    private readonly Sprite m_spellBgSpr;
    private readonly Label m_name;
    private readonly NoticeMarker m_marker;
    private readonly Sprite m_mail;
    private Handle m_npc = Handle.INVALID;

    public CreatureHUD(Node go, BattleUIdata battleUI) : base(go, battleUI)
    {
        m_rootWidget = go.Need<Widget>();
        m_hpSlider = go.Need<Slider>("hp");
        m_hpSpr = go.Need<Sprite>("hp");
        m_shield_bar = go.Need<Slider>("shield");
        m_shieldSpr = go.Need<Sprite>("shield");
        m_spellSlider = go.Need<Slider>("spell");
        m_spellSpr = go.Need<Sprite>("spell");
        m_spellBgSpr = go.Need<Sprite>("spell_bg");
        m_name = go.Need<Label>("name");
        m_marker = new NoticeMarker(go.Need("name/bg"));
        m_mail = go.Need<Sprite>("mail");
        Listener.Of(go.Need("name/bg2")).Clicked = onClick;
    }

    public override CreatureHUD clone() => new(copyWidgets(), getBattleUI());

    /// <summary>
    /// The node is switched on but never off here; hiding only makes the root widget invisible.
    /// </summary>
    public override void setActive(bool active)
    {
        if (active)
            m_go.Active = true;
        m_rootWidget.setVisible(active);
    }

    public void setNoticeActive(bool active) => m_marker.setActive(active);

    /// <param name="showsHp">False for the local hero, whose bars are on the role panel.</param>
    public void setData(BattleUnit unit, bool showsHp)
    {
        var isShown = unit.pgoControl?.isShowHUD == true;
        // Reset for units that aren't NPCs, because onClick would otherwise send the handle of the
        // NPC that had this HUD before.
        m_npc = unit.isOfType(UNIT_TYPE.HT_NPC) ? unit.handle : Handle.INVALID;
        setHpActive(isShown && showsHp && isWounded(unit), unit);
        updateSpell(isShown ? findSpell(unit) : null, unit);
        m_mail.setVisible(isShown && announcesMail(unit));
    }

    /// <summary>Shows the name; null hides it.</summary>
    public void setName(string? name, Color color)
    {
        // A null name leaves the old text in the label and makes it transparent.
        if (name != null)
            m_name.Text = name;
        m_name.Color = color with { A = name != null ? 1 : 0 };
    }

    /// <summary>
    /// Bars appear only on living heroes and monsters that have lost health; at full health they
    /// stay hidden, even with a shield.
    /// </summary>
    private static bool isWounded(BattleUnit unit) =>
        (UNIT_TYPE)unit.type is UNIT_TYPE.HT_HERO or UNIT_TYPE.HT_WILDLING
        && !unit.isDead() && unit.attribute.getRealHp() != unit.attribute.getTotalHp();

    /// <summary>
    /// A missing account counts as no new mail.
    /// </summary>
    private static bool announcesMail(BattleUnit unit) =>
        unit.id == PRIEST_ID && UIModule.getInstance().debugMode == BaseUIModule.DEBUG_MODE.OFF
        && LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_PRIEST_DIALOG) && LocalPlayer.account?.mailControl.hasNewMail() == true;

    /// <summary>
    /// Another kind of action in the hand channel gives null, which hides the spell bar.
    /// </summary>
    private static BattleAction? findSpell(BattleUnit unit) =>
        unit.action.getAction(UNIT_ACTION_CHANNEL_TYPE.UACT_HAND) is { type: (byte)UNIT_ACTION_TYPE.UAT_SPELL } spell
            ? spell
            : null;

    private void setHpActive(bool active, BattleUnit unit)
    {
        m_shieldSpr.setVisible(active);
        if (!active)
        {
            m_hpSpr.Alpha = 0;
            return;
        }

        var total = unit.attribute.getTotalHp();
        m_hpSlider.Value = unit.attribute.getRealHp().shareOf(total);
        // The colour depends on the slider's value, so that has to be set first. The alpha of 1
        // undoes the 0 left by hiding.
        m_hpSpr.Color = hpColorManager.getColor(m_hpSlider.Value) with { A = 1 };
        // A hero's shield bar stays empty; for a monster it is measured against total health.
        m_shield_bar.Value = unit.isHero() ? 0 : unit.shield.getTotalValue().shareOf(total);
    }

    /// <summary>The bar moves smoothly, never behind the logic and at most one logic frame ahead of it.</summary>
    private void updateSpell(BattleAction? spell, BattleUnit unit)
    {
        var battle = unit.getBattle();
        var skill = spell == null ? null : battle.skillPool.findActiveObject(spell.body.spell.curSkill);
        m_spellSpr.setVisible(skill != null);
        m_spellBgSpr.Alpha = skill != null ? SPELL_BACKGROUND_ALPHA : 0;
        if (skill == null)
        {
            // Without this reset the next spell would start from the old progress, since the bar
            // takes the larger of its own value and the real one.
            m_spellSlider.Value = 0;
            return;
        }

        // At least 1, which keeps the divisions below away from zero.
        float duration = Math.Max(spell!.getActionDuration(), 1);
        var elapsed = (skill.getTime() / skill.getSkillSpeed()).AsInt();
        // With a duration of 1000, 400 elapsed, the bar at 0.42 and 0.02 seconds since the last
        // frame, this gives 0.42 + 0.02 = 0.44. If m_frameDelta is 50, the limit below is 0.45, so
        // the next such step stops at 0.45 until the logic advances. The limit also pulls the bar
        // back when the HUD passes from a caster who was further along.
        var smoothed = Math.Max(m_spellSlider.Value, elapsed / duration) + World.Delta * 1000 / duration;
        m_spellSlider.Value = Math.Min(smoothed, (battle.frame.m_frameDelta + elapsed) / duration);
    }

    private void onClick(Node go)
    {
        if (!LocalPlayer.isWatchingReplay)
            BattleUINpcUtils.sendPickNpcFunc(LocalPlayer.battle, m_npc);
    }
}
