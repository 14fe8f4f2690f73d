/*
 * Draws a hero's compass as twelve gem cells, three layers by four corners, and five ability
 * slots, one for each corner plus AT_INNER. The host calls init once and then open, which sets the
 * unit that nearly all other methods read from. updateData redraws gems and abilities from the
 * hero's TaoismCompassControl, while turn refreshes the abilities alone. Taps raise tip events and
 * leave the display of tips to their listeners.
 */
using brav.vrk.battle.logic.taoismCompass.e;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using Slot = ProtoC.TaoismCompassControl.ABILITY_TYPE;

namespace game.ui.uidata.taoismCompass;

/// <summary>Shows a hero's gems and the abilities that they form. The altar, the revert screen and the bag each have one.</summary>
public sealed partial class TaoismCompass : Component
{
    private const int GEM_CNT = 3;
    private const int GEM_LINE_CNT = 4;
    private const int ABILITY_CNT = 5;

    /// <summary>Corner patterns above this id have three gems.</summary>
    private const int LAST_PARTIAL_LINE = 0x110;

    /// <summary>
    /// Indexed by corner, then by layer less one, the reverse of the control's (layer, pos). Layer
    /// 3 at position 1 is m_lines[1, 2].
    /// </summary>
    private readonly GemCell[,] m_lines = new GemCell[GEM_LINE_CNT, GEM_CNT];
    private readonly List<Ability> m_abilities = [];

    /// <summary>The pattern that each slot shows.</summary>
    private readonly int[] m_ability_ID = new int[ABILITY_CNT];

    private BattleUnit m_unit;
    private Node m_compass;
    private Node m_turnGuide;
    private Node m_abilityTipGuide;
    private Node m_revert_go;
    private Label m_revert_lbl;
    private UIStepGuide m_stepGuide;

    private TaoismCompassControl tc_Ctrl => m_unit.asHero().taoismCompass;

    /// <summary>Binds the widget to its template; the host calls it once.</summary>
    public TaoismCompass init()
    {
        m_compass = Node.Need("Info/Circle/Inner");
        m_turnGuide = Node.Need("Info/Circle/TurnGuide");
        m_abilityTipGuide = Node.Need("Info/Circle/TipGuide");
        m_revert_go = Node.Need("RevertBg");
        m_revert_lbl = Node.Need<Label>("RevertBg/Label");
        m_stepGuide = new UIStepGuide(Node.Need("Info/Circle/Guide"), GuideFlag.BAG_GUIDE_COMPASS);
        Node.OnClick("Help", m_stepGuide.startGuide);
        // foreach gives each handler its own slot. The variable of a for loop would be shared, and
        // every tap would report 5, which is past the end of m_ability_ID.
        foreach (int slot in Enumerable.Range(0, ABILITY_CNT))
            m_abilities.Add(new Ability(Node.OnClick($"Info/Abilities/Ability ({slot})", () => showAbilityTips(slot))));
        for (var line = 0; line < GEM_LINE_CNT; line++)
            for (var cell = 0; cell < GEM_CNT; cell++)
                m_lines[line, cell] = bindCell(line, cell);
        return this;
    }

    public void open(BattleUnit unit)
    {
        m_stepGuide.tryFirstGuide();
        m_unit = unit;
        updateData(needPlayParticle: false);
    }

    /// <summary>Redraws everything, with the middle ring back in its home position.</summary>
    public void updateData(bool needPlayParticle)
    {
        // updateGemLines draws each gem in the cell of its data position. That is only right while
        // the ring is unrotated; a leftover turn would show the gems in the wrong corners.
        m_compass.LocalRotation = System.Numerics.Quaternion.Identity;
        updateGemLines();
        updateAbilities(needPlayParticle);
    }

    public void startTurn()
    {
        for (var corner = 0; corner < GEM_LINE_CNT; corner++)
            m_abilities[corner].play(UIParticle.Type.IDLE);
        // Hidden for the drag; updateAbilities decides afterwards whether it comes back.
        m_turnGuide.Active = false;
    }

    /// <summary>Updates the abilities after a turn. The gems stay as they are drawn, because the drag has rotated their ring.</summary>
    public void turn() => updateAbilities(needPlayParticle: true);

    public void equipGem(int layer, int pos)
    {
        // The redraw comes first because it sets every cell to IDLE, which would end the ACTIVE
        // effect of the new gem.
        updateData(needPlayParticle: true);
        findCell(layer, pos)?.play(UIParticle.Type.ACTIVE);
    }

    public void updateRevertCount()
    {
        // Reads the local player's hero, not m_unit. Without a hero the label and its background
        // stay as they were.
        if (LocalPlayer.hero?.asHero().taoismCompass is not { } compass)
            return;
        m_revert_go.Active = compass.checkCanRevert();
        m_revert_lbl.Text = $"{TaoismStringTable.RevertCount}{compass.getLastRevertCount()}";
    }

    public void setRotateEnable(bool isEnabled) => m_compass.Need<TouchArea>().Enabled = isEnabled;

    public void setTweenAlphaEnable(int layer, int pos, bool isPulsing) => findCell(layer, pos)?.setTweenAlphaEnable(isPulsing);

    public void hideAllTweenAlpha()
    {
        foreach (GemCell cell in m_lines)
            cell.setTweenAlphaEnable(false);
    }

    /// <summary>
    /// The taps capture this method's parameters, so each cell keeps its own line and cell although
    /// the caller uses for loops.
    /// </summary>
    private GemCell bindCell(int line, int cell)
    {
        // Only the middle layer lies under the "Inner" node, which is m_compass, so rotating that
        // node moves these four cells and no others.
        string ring = cell + 1 == TaoismCompassControl.MIDDLE_LAYER ? "Inner" : "Outter";
        return new GemCell(
            Node.OnClick($"Info/Circle/{ring}/Gems/Line ({line})/GemSlot ({cell})/icon", () => showGemTips(line, cell)));
    }

    /// <summary>
    /// Null for a cell outside the compass, such as layer 0 or position 4, and callers then do
    /// nothing.
    /// </summary>
    private GemCell? findCell(int layer, int pos) =>
        layer is >= 1 and <= GEM_CNT && pos is >= 0 and < GEM_LINE_CNT ? m_lines[pos, layer - 1] : null;

    private void updateGemLines()
    {
        for (var line = 0; line < GEM_LINE_CNT; line++)
            for (var cell = 0; cell < GEM_CNT; cell++)
                m_lines[line, cell].show(tc_Ctrl.getGem(cell + 1, line));
    }

    private void updateAbilities(bool needPlayParticle)
    {
        for (var corner = 0; corner < GEM_LINE_CNT; corner++)
            updateCorner(corner, needPlayParticle);
        // Without a matching row the slot stores id 0 and shows no ability name.
        TaoismCompassInnerInfo? inner = TaoismCompassInnerReader.getInstance().getInfo((uint)tc_Ctrl.getAbilityByPos(Slot.AT_INNER));
        showAbility(Slot.AT_INNER, (int)(inner?.id ?? 0), inner?.name, GEM_LINE_CNT);

        TutorialControl lessons = m_unit.asHero().tutorialControl;
        m_turnGuide.Active = !lessons.hasFlag(TUTORIAL_FLAG.TF_TAOSIMCOMPASS_TURN) && tc_Ctrl.couldGetBigAbility();
        // Reads the id that updateCorner has just stored for corner 0, so the corners must be
        // updated first.
        m_abilityTipGuide.Active = !lessons.hasFlag(TUTORIAL_FLAG.TF_TAOSIMCOMPASS_ABILITY)
            && m_ability_ID[0] > LAST_PARTIAL_LINE;
    }

    /// <summary>
    /// A pattern above 0x110 plays ACTIVE if it is new and effects are wanted, otherwise LINKED;
    /// anything else is IDLE. Going from 0x110 to a listed 0x111 plays ACTIVE once, and the next
    /// redraw with the same id plays LINKED.
    /// </summary>
    private void updateCorner(int corner, bool needPlayParticle)
    {
        int id = tc_Ctrl.getAbilityByPos((Slot)corner);
        TaoismCompassOuterInfo? pattern = TaoismCompassOuterReader.getInstance().getInfo((uint)id);
        if (pattern == null || id <= LAST_PARTIAL_LINE)
            m_abilities[corner].play(UIParticle.Type.IDLE);
        else
            m_abilities[corner].play(needPlayParticle && id != m_ability_ID[corner]
                ? UIParticle.Type.ACTIVE
                : UIParticle.Type.LINKED);
        // Must follow the comparison above, because it overwrites the stored id.
        showAbility((Slot)corner, id, pattern?.name, GEM_CNT);
    }

    private void showAbility(Slot slot, int id, LangText? name, int cellCount)
    {
        Span<int> requirements = stackalloc int[cellCount];
        tc_Ctrl.updateAbilityRequirements(requirements, slot);
        m_ability_ID[(int)slot] = id;
        m_abilities[(int)slot].show(name?.getText(), requirements);
    }

    private void showGemTips(int line, int cell)
    {
        int gem = tc_Ctrl.getGem(cell + 1, m_lines[line, cell].getDataPos());
        EventModule.raise<ShowGemTipEvent>(e => (e.context.GemID, e.context.handle) = ((uint)gem, m_unit.handle));
    }

    private void showAbilityTips(int slot)
    {
        EventModule.raise<ShowAbilityTipEvent>(e =>
            (e.context.abilityID, e.context.handle) = ((uint)m_ability_ID[slot], m_unit.handle));
        // The hint is only recomputed in updateAbilities, so it can still be active after the
        // lesson was finished elsewhere. Checking the flag again avoids sending the command twice.
        // A tap on any slot completes the lesson.
        if (!m_abilityTipGuide.Active || m_unit.asHero().tutorialControl.hasFlag(TUTORIAL_FLAG.TF_TAOSIMCOMPASS_ABILITY))
            return;
        TutorialControl.finishTutorialCommand((byte)TUTORIAL_FLAG.TF_TAOSIMCOMPASS_ABILITY);
        m_abilityTipGuide.Active = false;
    }
}
