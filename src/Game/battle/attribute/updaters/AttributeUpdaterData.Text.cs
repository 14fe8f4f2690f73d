using System.Text;

namespace brav.vrk.battle.logic.attribute;

// The text form for the debug listing of a unit's contributions.
public partial class AttributeUpdaterData
{
    public override string ToString()
    {
        var text = new StringBuilder(m_reason).Append('\n');
        switch (equipDetailType)
        {
            case EQUIP_DETAIL_TYPE.EDT_ATTR:
                attr!.appendTo(text.Append("装备属性-"));
                break;
            case EQUIP_DETAIL_TYPE.EDT_ABILITY:
                text.Append($"能力\nAbilityID: {ability!.abilityID}, Level: {ability.abilityLevel}");
                text.Append($", AdditionValue: {ability.abilityAdditionValue}");
                break;
            case EQUIP_DETAIL_TYPE.EDT_SKILL_STRENGTH:
                text.Append($"技能强化\nSkillID: {skillStrength!.skillID}");
                text.Append($", StrengthType: {skillStrength.strengthType}, Value: {skillStrength.value}");
                break;
            case EQUIP_DETAIL_TYPE.EDT_BUFF:
                text.Append($"状态\nBuffID: {buff!.buffID}, Level: {buff.buffLevel}");
                break;
            default:
                text.Append($"error equipDetailType {equipDetailType}");
                break;
        }
        return text.ToString();
    }
}
