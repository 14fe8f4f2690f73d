using brav.vrk.battle.logic.skill.etc;
using static ProtoC.UNIT_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Adds the buff of a parameter row: list 0 holds the buff, list 1 the layers, and the row's end time is its lifetime.</summary>
[Record]
public partial class AddBuffLogic : SkillTemplateLogic
{
    [RowOf<SkillParamInfo>] public int paramID;
    public bool resetTime;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if ((UNIT_TYPE)unit.type == HT_OBJECT)
            skill.addLog(data, $"skip add buff,because {unit} is HT_OBJECT");
        else if (findParam(paramID) is not { } param)
            skill.addLog(data, $"skip add buff,because find skillParam:{paramID} failed");
        else if (BuffReader.getInstance().getItem((uint)param.getValue(0, 0)) is not { } buff)
            skill.addLog(data, $"skip add buff,because find buffInfo:{param.getValue(0, 0)} failed");
        else
            add(skill, unit, buff, param);
    }

    private void add(Skill skill, BattleUnit unit, BuffInfo buff, SkillParamInfo param)
    {
        // Toughness shortens buffs that lock a unit's actions.
        int percent = buff.lockAction ? 100 - (int)unit.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.TOUGH_RATE) : 100;
        if (percent < 1)
            return;
        unit.buff.tryAdd((int)buff.id, skill.getLevel(), percentOf(param.endTime, percent), skill.context,
            SkillReader.getInstance().getSkillInfoByBuff(buff), buffLayerCount: param.getValue(1, 0), skill.originID, resetTime);
    }
}
