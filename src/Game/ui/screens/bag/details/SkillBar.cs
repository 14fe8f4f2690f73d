/*
 * Connects the five bar slots with the rows of the skill tab and turns taps and drags on them into
 * skill commands. Pressing a row stores its skill's id in m_chosenSkillID; tryEquip, a double tap
 * on a row and a drop from a row end in send, which looks that id up in the tab. Sending draws
 * nothing: the two setup methods redraw from the hero's skill and equipment data. Drops are
 * ignored until open has run, since m_acceptsDrops starts out false.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>The skill bar, and the rows of the skill tab whose skills can be put on it.</summary>
internal sealed class SkillBar
{
    private const int UISKILL_LST_CNT = 5;
    /// <summary>
    /// Slots count from 0, so this is 5 - 1 = 4, the last one. setupUISkillGrid shows it only while
    /// the hero has it open.
    /// </summary>
    private const int BONUS_SLOT = UISKILL_LST_CNT - 1;

    /// <summary>The tutorial has the player drag the shoes' skill there.</summary>
    public const int TUTORIAL_SLOT = 3;

    private readonly BagUIData m_uiData;
    private readonly Node m_go;
    private readonly TabSkill m_tab;
    private readonly Action<Tip, object?, string?> m_showTip;
    private readonly Grid m_uiSkillGrid;
    private readonly UISkillSlot[] m_uiSkillSlots;
    private readonly EquipSkillSlot[] m_equipSkillSlots;
    /// <summary>
    /// One object serves the tips of all bar slots and is overwritten by the next press, so don't
    /// hold on to it.
    /// </summary>
    private readonly EquipedSkill m_selectedSkill = new();

    /// <summary>The skill that was in a row when it was touched. Another weapon can bring another one there.</summary>
    private ushort m_chosenSkillID;
    private bool m_wasTappedBefore;
    private bool m_acceptsDrops;

    public SkillBar(BagUIData uiData, Node go, TabSkill tab, Action<Tip, object?, string?> showTip)
    {
        m_uiData = uiData;
        m_go = go;
        m_tab = tab;
        m_showTip = showTip;
        m_uiSkillGrid = go.Need<Grid>("Grid");
        // createBarSlot reads m_uiSkillGrid and createRow reads m_uiData, so those fields must be
        // assigned before the arrays are built.
        m_uiSkillSlots = [.. Enumerable.Range(0, UISKILL_LST_CNT).Select(createBarSlot)];
        m_equipSkillSlots = [.. Enumerable.Range(0, TabSkill.EQUIPSKILL_LST_CNT).Select(createRow)];
    }

    public void setActive(bool active) => m_go.Active = active;

    public void open(BattleUnit hero)
    {
        // In a guild battle the bar can't be rearranged by dragging: drag clones are switched off
        // below, and onDragDropUISkillSlot returns early.
        m_acceptsDrops = hero.getBattle().floor.getBattleFieldType() != BATTLEFIELD_TYPE.BFT_GUILDBATTLE;
        foreach (var slot in m_uiSkillSlots)
        {
            slot.setDragCloneEnable(m_acceptsDrops);
            slot.setData(hero.skill.getSlot(slot.getPos()));
            slot.highLight(false);
        }
    }

    public void setupUISkillGrid(BattleUnit hero)
    {
        var bonusSlot = m_uiSkillSlots[BONUS_SLOT];
        // The two states differ inside this block, so flipping the slot makes it match isOpen. The
        // grid is laid out again only then.
        if (bonusSlot.activeSelf() != hero.skill.isOpen(BONUS_SLOT))
        {
            bonusSlot.setActive(!bonusSlot.activeSelf());
            m_uiSkillGrid.Reposition();
        }
        foreach (var slot in m_uiSkillSlots)
            slot.setData(hero.skill.getSlot(slot.getPos()));
    }

    public void setupEquipSkillGrid(BattleUnit hero)
    {
        // The tab is filled first because the rows below take their skills from it.
        m_tab.setData(hero.equip.getEquipSkills());
        // For a hero whose data isn't saved this stays null, the comparison below is false, and no
        // row is marked as new.
        var seenSkills = hero.shouldSaveDB() ? LocalPlayer.character?.newSkillCtrl : null;
        foreach (var row in m_equipSkillSlots)
        {
            var skill = m_tab.getEquipSkill(row.getPos());
            row.setActive(skill != null);
            row.setData(skill);
            row.setIsNew(skill != null && seenSkills?.isNewSkill(skill.id, skill.level) == true);
        }
    }

    /// <summary>Returns all bar slots except the normal attack's, the one that already holds the skill, and one that can't be changed.</summary>
    public IEnumerable<IUISlot> getTargetsFor(EquipedSkill skill) => m_uiSkillSlots.Skip(1).Where(slot =>
        m_uiData.m_hero?.skill is { } bar && bar.getOwnSkillID(slot.getPos()) != skill.id && !bar.isHeld(slot.getPos()));

    /// <summary>Puts the chosen skill on the bar. Returns false when it's gone, or when the tutorial doesn't allow it yet.</summary>
    public bool tryEquip(int slotIndex) => checkMayChange() && send(slotIndex);

    public void onEquipped(int slotIndex)
    {
        m_uiData.clearPendingOperation();
        if (m_uiSkillSlots.ElementAtOrDefault(slotIndex) is { } slot)
            m_uiData.selectSlot(slot);
    }

    private UISkillSlot createBarSlot(int index)
    {
        var go = m_uiSkillGrid.Node.Need($"Slot ({index})");
        // Slot 0 gets its own class and, below, no drop handler, so a skill can't be dropped on
        // it.
        var slot = index == 0 ? new UINormalSkillSlot(index, go) : new UISkillSlot(index, go);
        slot.whenPressed(() => onPressBarSlot(slot));
        if (index != 0)
            slot.whenDroppedOn(source => onDragDropUISkillSlot(index, source));
        return slot;
    }

    private EquipSkillSlot createRow(int index)
    {
        var row = new EquipSkillSlot(index, m_uiData.Node.Need($"{BagUIData.TABS}Skill/Grid/EquipSkillInfo ({index})"));
        row.whenPressed(() => onPressRow(row));
        row.onDoubleClick = _ => onDoubleClickRow(row);
        row.onDragEnd = _ => m_uiData.setTutorialDirty();
        return row;
    }

    private void onPressBarSlot(UISkillSlot slot)
    {
        // A press that selectSlot reports as sent opens no tip, and neither does a slot without
        // data or with skill id 0. Both cases close an open tip instead.
        var wasSent = m_uiData.selectSlot(slot);
        if (wasSent || slot.getData() is not { id: not 0 } skill)
        {
            BagUIUtils.hideTip();
            return;
        }
        m_selectedSkill.setData(skill.id, skill.getLevel(), skill.equipSlotIndex);
        m_showTip(Tip.Skill, m_selectedSkill, "");
    }

    private void onPressRow(EquipSkillSlot row)
    {
        var skillID = row.getData()?.id ?? 0;
        // Compared before the id is overwritten: pressing rows with skills 7 and 9 gives false, 7
        // twice gives true. onDoubleClickRow uses this to ignore a double tap when the press
        // before met another skill.
        m_wasTappedBefore = skillID == m_chosenSkillID;
        m_chosenSkillID = skillID;
        m_uiData.selectSlot(row);
        m_showTip(Tip.Skill, row.getData(), "");
        if (row.getData() is { } skill && m_uiData.m_hero?.shouldSaveDB() == true)
            LocalPlayer.character?.newSkillCtrl.push(skill.id, skill.level);
        row.setIsNew(false);
    }

    private void onDoubleClickRow(EquipSkillSlot row)
    {
        // A skill that sits in an open slot isn't placed a second time; a copy in a closed slot
        // doesn't count.
        if (m_uiData.m_hero?.skill is not { } bar || row.getData() is not { } skill || !m_wasTappedBefore
            || m_uiSkillSlots.Any(slot => bar.isOpen(slot.getPos()) && bar.getOwnSkillID(slot.getPos()) == skill.id))
            return;
        // An empty slot is preferred. With none, the last usable slot is replaced, or the one
        // before it if that is held: when the last is 4, the skill goes to 4, or to 3 while 4 is
        // held.
        var (emptySlot, lastSlot) = (bar.getEmptySlotIndex(), bar.getLastUseableSlotIndex());
        if (tryEquip(emptySlot >= 0 ? emptySlot : bar.isHeld(lastSlot) ? lastSlot - 1 : lastSlot))
            BagUIUtils.hideTip();
    }

    private void onDragDropUISkillSlot(int target, DragDropItemData source)
    {
        if (!m_acceptsDrops)
            return;
        // The drag that the tutorial asks for has to skip checkMayChange, which would refuse it as
        // long as the novice lacks the flag.
        var isTutorialDrag = source.index == m_tab.findRow(EQUIP_SLOT_TYPE.EST_SHOES) && target == TUTORIAL_SLOT;
        if (source.slot is UISkillSlot && checkMayChange())
            BagCommand.sendExchangeSkillCommand(source.index, target);
        else if (source.slot is EquipSkillSlot && (isTutorialDrag || checkMayChange()))
            send(target);
    }

    private bool checkMayChange()
    {
        // A missing hero gives null, which is not true, so the change counts as allowed.
        if (m_uiData.m_hero?.isNoviceWithout(TUTORIAL_FLAG.TF_USE_SKILLSLOT) != true)
            return true;
        Toast.low(BagStringTable.BagUIData_InTheGuidanceCanNotReplaceSkill);
        return false;
    }

    private bool send(int slotIndex)
    {
        // The caller names only the slot; the skill is that of the last pressed row. An id that
        // the tab doesn't find sends nothing and returns false.
        if (m_tab.findSkill(m_chosenSkillID) is not { } skill)
            return false;
        BagCommand.sendEquipSkillCommand((byte)slotIndex, skill.id, skill.level, skill.equipSlotIndex);
        return true;
    }
}
