/*
 * Adds up the steps in a unit's move records until they reach distance, then reacts and starts
 * again from zero. Moves have their own record list and frame stamp, so getRecords replaces the
 * usual window, and doEnter and doLeave must begin and end the listening in pairs. The sum lives
 * in data.body.listenMove, so units under the same template add to one sum.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Reacts each time a unit has walked a distance.</summary>
[Record]
public partial class ListenMoveLogic : StatisticsListener
{
    public UnitFilter filter = new();
    public int distance; // in thousandths, at most 65535

    protected override STATISTICS_TYPE recordType => STATISTICS_TYPE.ST_MOVE;

    public override void buildData(SkillTemplate data)
    {
        data.type = (byte)TEMPLATE_TYPE.STT_LISTEN_MOVE;
        (data.body.listenMove ??= new()).distance = 0;
    }

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        unit.statistics.beginListenMove();
        base.doEnter(skill, data, unit);
    }

    public override void doLeave(Skill skill, SkillTemplate data) => leaveEnteredUnits(skill, data);

    public override void doLeave(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        // A target that was dead at the start counts as entered, but never began to listen.
        if (unit.statistics.moveListenCount > 0)
            unit.statistics.endListenMove();
    }

    protected override void logCall(Skill skill, SkillTemplate data, int index, BattleUnit unit, bool isEnd) =>
        skill.addLog(data, $"\tcall template:{index} current unit:{unit.handle}  {(isEnd ? "end" : "start")}");

    protected override Pool<StatisticsInfo>? getRecords(BattleUnit unit) =>
        unit.getBattle().frame.currentFrame - unit.statistics.lastMoveFrame <= 1 ? unit.statistics.moveInfos : null;

    protected override bool handle(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit, StatisticsInfo record)
    {
        SkillTemplate.BODY.ListenMove walked = data.body.listenMove;
        // With distance 1200 and steps of 0.5 the sum goes 500, 1000, 1500: the third step reacts
        // and the extra 300 is dropped.
        walked.distance += (ushort)(record.getMoveDistance() * 1000).AsInt();
        if (walked.distance < distance)
            return false;

        walked.distance = 0;
        // The reaction is aimed at the skill's own unit; without one, the sum has still been
        // reset.
        if (skill.getUnit(SKILL_TARGET.ST_SELF) is { } self)
            react(skill, data, deltaTime, filter, new Occurrence(unit, self));
        return true;
    }
}
