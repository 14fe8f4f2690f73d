/*
 * Gives the generic UISlot classes one common type, so that a drag payload can refer to its source
 * slot whatever record that shows.
 */
namespace game.ui.uidata.bag;

public enum UISlotType
{
    BagSlot,
    ItemSlot,
    EquipSlot,
    UISkillSlot,
    EquipSKillSlot,
    UIItemQuickUseSlot,
    SoulBindSlot,
    RewardSlot,
}

/// <summary>One cell of a grid, whatever it shows.</summary>
public interface IUISlot
{
    void setActive(bool active);

    void setContainerData(object? data);

    void highLight(bool onOff);

    UISlotType getSlotType();

    bool isDragStart();

    bool activeSelf();
}
