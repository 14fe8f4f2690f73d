/*
 * Shows skills granted by equipment, skills on the bar and quick-use items, each as a slot with
 * its own record type. showData stores the record before setAppearance runs, so the icon and label
 * methods can read m_data. Nothing here watches for changes: the owner must call setData or update
 * again when a cooldown or an item count moves on. Dragging needs both the draggable flag and a
 * record that passes the slot's own check.
 */
using brav.vrk.battle.logic.skill.etc;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>A skill that the worn equipment grants, as a row of the skill tab.</summary>
public sealed class EquipSkillSlot : UISlot<EquipedSkill>
{
    private const int DRAG_DELAY_SECONDS = 1;
    /// <summary>
    /// Tags from 0 to 15 are looked up; 16 and above are logged without a lookup.
    /// </summary>
    private const int KNOWN_TAG_COUNT = 16;

    private readonly Label m_name;
    private readonly Label m_desc;
    private readonly Sprite m_seletected;
    private readonly Sprite m_isNew;

    public EquipSkillSlot(int pos, Node go) : base(pos, go, UISlotType.EquipSKillSlot)
    {
        m_name = go.Need<Label>("SpellName");
        m_desc = go.Need<Label>("SpellTypeInfo");
        m_seletected = go.Need<Sprite>("Selected");
        m_isNew = go.Need<Sprite>("isNew");
        setDragItemData(DragDropItemDataType.EquipSKillSlot);
        setDragItemDelayTime(DRAG_DELAY_SECONDS);
    }

    /// <summary>
    /// Null for an empty slot or an id that the reader doesn't find; the icon is then hidden and
    /// the tag text is empty.
    /// </summary>
    private SkillInfo? info => m_data == null ? null : SkillReader.getInstance().getItem(m_data.id)?.getInfo();

    /// <summary>Joins the names of the tags; an unknown tag is logged and left out.</summary>
    public static string getSkillTag(List<ushort> tags)
    {
        var names = new List<string?>();
        foreach (var tag in tags)
        {
            if (tag < KNOWN_TAG_COUNT && SkillTagReader.getInstance().getItem(tag) is { } known)
                names.Add(known.displayName);
            else
                debuger.error("error Tag {0}", tag);
        }
        return string.Join(StringTable.getText("、").getText(), names);
    }

    public void setIsNew(bool isNew) => m_isNew.Enabled = isNew;

    public override void highLight(bool onOff)
    {
        base.highLight(onOff);
        // The mark follows the highlight, so setData, which ends by switching the highlight off,
        // also clears it.
        m_seletected.Enabled = onOff;
    }

    protected override void setAppearance(EquipedSkill? skill)
    {
        base.setAppearance(skill);
        m_name.Text = skill == null ? "" : BagUIUtils.getSkillName(skill.id);
        m_desc.Text = getSkillTag(info?.skillTagList ?? []);
    }

    protected override string? getIconName() => info?.icon;
}

/// <summary>A place on the skill bar. A skill can't be dragged away while it cools down.</summary>
public class UISkillSlot : UISlot<SkillSlot>
{
    private readonly Sprite? m_cd;
    private readonly Sprite m_spellBg;
    private readonly float m_draggingAlpha;

    public UISkillSlot(int pos, Node go) : base(pos, go, UISlotType.UISkillSlot)
    {
        m_cd = go.Find<Sprite>("cd");
        m_spellBg = go.Need<Sprite>("spellBg");
        // Remembers the initial alpha before setDragCloneEnable can overwrite it with 0, so that
        // enabling can restore it.
        m_draggingAlpha = m_dragItem?.draggingAlpha ?? 1;
        setDragItemData(DragDropItemDataType.UISkillSlot);
    }

    /// <summary>Keeps the highlight as it is, because the bar is refilled continuously.</summary>
    public override void setData(SkillSlot? slot)
    {
        showData(slot);
        // Dragging returns only with the first setData after the cooldown has reached 0.
        setDispactherEnable(slot?.getInfo() != null && slot.getSkillCD() == 0);
        updateCD();
    }

    /// <summary>
    /// Hides the dragged picture by making it transparent; the drag itself still works.
    /// </summary>
    public void setDragCloneEnable(bool enable) => m_dragItem?.draggingAlpha = enable ? m_draggingAlpha : 0;

    protected override void setAppearance(SkillSlot? slot)
    {
        base.setAppearance(slot);
        m_spellBg.Enabled = slot?.getInfo()?.getInfo().spellType == (byte)SKILL_SPELL_TYPE.SST_SPELL;
    }

    protected override string? getIconName() => m_data?.getInfo()?.getInfo().icon;

    /// <summary>
    /// An empty slot passes 0 for both the remaining and the total time.
    /// </summary>
    private void updateCD() => m_cd?.Fill = WidgetExtensions.shareOf(m_data?.getSkillCD() ?? 0, m_data?.getTotalCD() ?? 0);
}

/// <summary>The normal attack, which stays in its place.</summary>
public sealed class UINormalSkillSlot : UISkillSlot
{
    /// <summary>
    /// The flag outlasts later setData calls, since enabling the drag also requires it.
    /// </summary>
    public UINormalSkillSlot(int pos, Node go) : base(pos, go) => setDraggable(false);
}

/// <summary>A quick-use slot with the number of its items that the hero carries.</summary>
public sealed class UIItemQuickUseSlot : UISlot<ItemQuickUseSlot>
{
    private const float BACKGROUND_DIMMED = 0.5f;

    private readonly Label m_label;

    public UIItemQuickUseSlot(int pos, Node go) : base(pos, go, UISlotType.UIItemQuickUseSlot)
    {
        m_label = go.Need<Label>("label");
        setDragItemData(DragDropItemDataType.ItemQuickUseSlot);
    }

    public override void setData(ItemQuickUseSlot? slot)
    {
        // Stored first because update redraws from m_data and takes no argument.
        m_data = slot;
        update();
        highLight(false);
    }

    /// <summary>Shows the slot's current item and number, and keeps the highlight.</summary>
    public void update()
    {
        showData(m_data);
        // A slot record without item info counts as empty here, so it can't be dragged.
        setDispactherEnable(m_data?.getInfo() != null);
    }

    /// <summary>
    /// Replaces the base version, so only the background is dimmed and the icon keeps its
    /// brightness.
    /// </summary>
    public override void highLight(bool onOff) => setBackgroundBrightness(onOff ? 1 : BACKGROUND_DIMMED);

    protected override void setAppearance(ItemQuickUseSlot? slot)
    {
        base.setAppearance(slot);
        var sum = slot?.getSum() ?? 0;
        m_label.setNumber(sum);
        // A sum of 0 hides the number, while the icon stays as long as the slot has item info with
        // an icon.
        m_label.Enabled = sum != 0;
    }

    protected override string? getIconName() => m_data?.getInfo()?.icon;

    protected override void setIconImp() => setIconAtlas(m_data?.getInfo()?.atlasType);
}
