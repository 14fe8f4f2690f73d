/*
 * Keeps the movement's progress in data.body.move, apart from the steer and runner, which hold the
 * parameters. buildData creates and resets it, so it must run before doEnter initialises the
 * steering. doRoutine then passes both on for each step.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Moves a unit in every frame: the steering gives the direction, the runner the speed.</summary>
[Record]
public partial class MoveLogic : SkillTemplateLogic
{
    public Runner runner = new();
    public Steer steer = new();

    public override void buildData(SkillTemplate data)
    {
        data.type = (byte)TEMPLATE_TYPE.STT_MOVE;
        data.body.move ??= new() { steerData = new(), runnerData = new() };
        data.body.move.steerData.reset(steer.type);
        data.body.move.runnerData.reset(runner.type);
    }

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) =>
        steer.init(skill, unit, runner, data, data.body.move.steerData, data.body.move.runnerData);

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit) =>
        steer.routine(skill, unit, data, data.body.move.steerData, runner, data.body.move.runnerData, deltaTime);

    public override void routine(Skill skill, SkillTemplate data, int deltaTime)
    {
        base.routine(skill, data, deltaTime);
        // Done once per run and after base.routine, which therefore still works with the targets
        // of the run before.
        steer.setTargetPos(skill, data.body.move.steerData);
        steer.setTargetDirection(skill, data.body.move.steerData);
    }
}
