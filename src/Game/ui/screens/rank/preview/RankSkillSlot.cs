using brav.vrk.battle.logic.skill.etc;
using Engine;
using game.ui.uidata.bag;

namespace game.ui.uidata.rank;

/// <summary>A skill of a ranked player. It can be tapped, but not dragged.</summary>
public sealed class RankSkillSlot(int pos, Node go) : UISlot<EquipedSkill>(pos, go, UISlotType.UISkillSlot)
{
    public override void setData(EquipedSkill? skill) => showData(skill);

    protected override string? getIconName()
    {
        if (m_data == null)
            return null;
        if (SkillReader.getInstance().getItem(m_data.id) is { } skill)
            return skill.getInfo().icon;
        debuger.log("info is null{0}", m_data.id);
        return null;
    }
}
