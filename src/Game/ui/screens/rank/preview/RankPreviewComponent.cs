/*
 * Fills a panel with the details of one ranked player. The constructor binds ten equipment slots
 * and five skill slots to their nodes, and show refills them along with the figure and the pet.
 * The figure is built from the contents of the equipment slots, so these have to be filled before
 * it. Clicks on the slots open tips at a fixed place in the panel, using the data that the slot
 * holds at that moment.
 */
using brav.vrk.battle.logic.fashion;
using brav.vrk.battle.logic.skill.etc;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.rank;

/// <summary>Shows a ranked player: name, level, equipment, skills, figure and pet.</summary>
public sealed class RankPreviewComponent
{
    private const int EQUIP_LST_CNT = 10;
    private const int EQUIP_COLUMN_LENGTH = 5;
    private const int SKILL_LST_CNT = 5;
    private const int BONUS_SLOT_INDEX = 4;
    /// <summary>
    /// A skill with this slot index does not count as equipped and is passed over when the slots
    /// are filled.
    /// </summary>
    private const byte NO_EQUIP_SLOT = 255;

    private readonly Node m_go;
    private readonly Label m_level;
    private readonly Label m_name;
    private readonly EquipSlot[] m_equipSlots;
    private readonly Grid m_uiSkillGrid;
    private readonly RankSkillSlot[] m_skillSlots;
    private readonly RolePreview m_rolePreview;
    private readonly RolePreviewData m_rolePreviewData = new();
    private readonly Node m_pet_Go;
    private readonly PetPreview m_pet;
    private readonly Node m_tips;

    /// <summary>
    /// Stands in for the first skill slot when the player has nothing equipped there.
    /// </summary>
    private readonly EquipedSkill m_normalEquipSkill =
        new() { id = (ushort)GlobalConfigReader.getInstance().initial_attack, level = 1, equipSlotIndex = NO_EQUIP_SLOT };

    public RankPreviewComponent(Node panel)
    {
        // Has to be set before the slots are bound, because both bind methods find their nodes
        // through fields set in this constructor.
        m_go = panel;
        m_level = panel.Need<Label>("RoleInfo/Exp_Bg/Exp_Value");
        m_name = panel.Need<Label>("RoleInfo/Role_Name");
        m_equipSlots = [.. Enumerable.Range(0, EQUIP_LST_CNT).Select(bindEquipSlot)];
        m_uiSkillGrid = panel.Need<Grid>("SkillSlots/Grid");
        m_skillSlots = [.. Enumerable.Range(0, SKILL_LST_CNT).Select(bindSkillSlot)];
        m_rolePreview = new RolePreview(panel.Need("Rolemodel/3d/model"));
        m_pet_Go = panel.Need("Rolemodel/3d/pet");
        m_pet = new PetPreview(m_pet_Go.Need("model"));
        m_tips = panel.Need("Tips/Tips");
    }

    public void show(
        UTF8String nickname, int level, List<Item> items,
        List<EquipedSkill> skills, List<EquipFashionData> fashions, PreData preData)
    {
        m_go.Active = true;
        m_name.Text = nickname;
        m_level.setNumber(level);
        // An open tip may describe an item or skill of the player shown before.
        BagUIUtils.hideTip();
        showEquipment(items);
        showSkills(skills);
        // Reads the pieces back from the slots, so showEquipment must have run; a piece that found
        // no slot is missing from the figure too.
        m_rolePreviewData.setData(m_equipSlots.Select(slot => (slot.getEquipSlotType(), slot.getData())), preData, fashions);
        m_rolePreview.setData(m_rolePreviewData);
        // The last pet fashion in the list wins; without one the id is 0, which hides the pet.
        showPet(fashions.FindLast(static fashion => fashion.slotType == (byte)FASHION_SLOT_TYPE.FST_PET)?.fashionID ?? 0);
    }

    public void hide() => m_go.Active = false;

    private EquipSlot bindEquipSlot(int type)
    {
        // Types 0 to 4 go to the left column and 5 to 9 to the right. Type 7, for example, is slot
        // 7 % 5 = 2 of the right column.
        var column = type < EQUIP_COLUMN_LENGTH ? "Equipment_Item_L" : "Equipment_Item_R";
        var slot = new EquipSlot(type, m_go.Need($"{column}/Grid/EquipmentSlot ({type % EQUIP_COLUMN_LENGTH})"));
        slot.setDraggable(false);
        slot.onClick = _ => onShowEquipTip(slot);
        return slot;
    }

    private RankSkillSlot bindSkillSlot(int index)
    {
        var slot = new RankSkillSlot(index, m_uiSkillGrid.Node.Need($"Slot ({index})"));
        slot.onClick = _ => onShowSkillTip(slot);
        return slot;
    }

    /// <summary>Puts each piece into the first free slot that it fits.</summary>
    private void showEquipment(List<Item> items)
    {
        // Emptied first, because a slot counts as free below only while its data is null;
        // otherwise pieces of the previous player would stay and block the new ones.
        foreach (var slot in m_equipSlots)
        {
            slot.setData(null);
            slot.setValidActive(isInvalid: false);
        }
        foreach (var item in items.Where(static item => item.isType(ITEM_TYPE.IT_EQUIP)))
        {
            // Turns the slot numbers of the item into slots, in their given order. A number
            // outside 0 to 9 yields null, which OfType drops.
            var fitting = item.getGenerateInfo().slot1.Select(m_equipSlots.ElementAtOrDefault).OfType<EquipSlot>();
            // If two pieces both list slots 3 and 8, the first takes 3 and the second 8; a third
            // finds none free and is left out.
            fitting.FirstOrDefault(static slot => slot.getData() == null)?.setData(item);
        }
    }

    private void showSkills(List<EquipedSkill> skills)
    {
        foreach (var (index, slot) in m_skillSlots.Index())
        {
            // If several skills claim the same index, the last one is used.
            var equipped = skills.FindLast(skill => skill.index == index && skill.equipSlotIndex != NO_EQUIP_SLOT);
            slot.setData(equipped ?? (index == 0 ? m_normalEquipSkill : null));
            // The slot at index 4 appears only when a skill is equipped in it; the others stay
            // visible even when empty.
            slot.setActive(index != BONUS_SLOT_INDEX || equipped != null);
        }
        // Laid out again because the last slot may just have appeared or vanished.
        m_uiSkillGrid.Reposition();
    }

    private void showPet(int fashionID)
    {
        m_pet_Go.Active = fashionID > 0;
        // If the fashion, its pet info or its unit is not found, the id passed on is 0.
        if (fashionID > 0)
            m_pet.show(FashionInfoControl.getInstance().findDataByFashionID((uint)fashionID)?.petInfo?.unitID ?? 0);
    }

    private void onShowEquipTip(EquipSlot slot)
    {
        // The comparison tip needs the local hero, so without one no tip opens, nor does one for
        // an empty slot.
        if (LocalPlayer.hero is not { } hero || slot.getData() is not { } item)
            return;
        BagUIUtils.showTip(Tip.Equip, item, m_tips.WorldPosition);
        BagUIUtils.showTipCompare(item, null, hero);
    }

    private void onShowSkillTip(RankSkillSlot slot)
    {
        // A modified client can report skills that don't exist.
        if (slot.getData() is { } skill && SkillReader.getInstance().getItem(skill.id) != null)
            BagUIUtils.showTip(Tip.Skill, skill, m_tips.WorldPosition);
    }
}
