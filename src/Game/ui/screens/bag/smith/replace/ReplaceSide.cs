using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>What the replace detail moves from one piece to another.</summary>
public enum ReplaceMode : byte
{
    Attribute,
    Skill,
}

/// <summary>A random attribute or a skill of a piece.</summary>
/// <param name="id">The attribute type or the skill id.</param>
internal readonly record struct ReplaceEntry(int id, string text)
{
    public static ReplaceEntry of(SkillDetail skill) =>
        new((int)skill.skillID, BagUIUtils.getSkillString(skill, showLevel: false));

    /// <summary>The optional arguments convert the value to what it would be on another piece.</summary>
    public static ReplaceEntry of(ItemAttr attr, int equipLevel = 0, bool isTwoHanded = false, float rate = 1) =>
        new(attr.subItemAttr[0].type, BagUIUtils.getItemAttrString(attr, equipLevel, isTwoHanded, rate: rate));
}

/// <summary>The base of both sides of the replace detail: a slot, a hint while it is empty, and the piece's name line.</summary>
internal abstract class ReplaceSide(Node go, int pos)
{
    protected readonly Node m_default = go.Need("Default");

    private readonly Node m_equipInfo = go.Need("EquipInfo");
    private readonly Label m_name = go.Need<Label>("EquipInfo/Name");
    private readonly Sprite m_type = go.Need<Sprite>("EquipInfo/Type");
    private readonly Label m_level = go.Need<Label>("EquipInfo/Level");

    public ReplaceEquipSlot slot { get; } = new(pos, go.Need("Slot"));

    public static EQUIP_TYPE getEquipType(Item item) => (EQUIP_TYPE)item.getInfo().body.equip.type;

    /// <summary>Shows a toast and returns false if the piece has no entries for the mode.</summary>
    protected static bool checkHasEntries(Item item, ReplaceMode mode)
    {
        var isSkill = mode == ReplaceMode.Skill;
        if ((isSkill ? item.body.equip.skillList.Count : item.body.equip.randomAttrList.Count) > 0)
            return true;
        Toast.middle(isSkill
            ? BagStringTable.ReplaceEquipUIDetail_EquipNoReplaceSkill
            : BagStringTable.ReplaceEquipUIDetail_EquipNoReplaceAttr);
        return false;
    }

    protected void showPiece(Item? item)
    {
        slot.setData(item);
        m_default.Active = item == null;
        m_equipInfo.Active = item != null;
        if (item == null)
            return;
        m_name.Text = item.getInfo().name.getText();
        m_type.SpriteName = EquipIconUtils.getSpriteNameByEquipType(getEquipType(item));
        m_level.Text = $"Lv {item.body.equip.level}";
        m_name.Color = m_level.Color = ItemUIUtils.getItemNameColor(item.getQuality());
    }
}
