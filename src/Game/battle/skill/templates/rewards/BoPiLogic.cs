/*
 * Checks the remains and the hero's count against the difficulty, then leaves the work to doJob,
 * which a subclass can replace while keeping the checks.
 */
using brav.vrk.battle.logic.floor;
using static ProtoC.UNIT_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Lets a hero skin a boss's remains, as often as the difficulty allows.</summary>
[Record]
public partial class BoPiLogic : HeroTemplate
{
    public SKILL_TARGET bopi; // the remains

    protected override void apply(Skill skill, BattleUnit hero)
    {
        if (skill.getUnit(bopi) is not { type: (byte)HT_ZONGZI } remains
            || DifficultyConfigInfoReader.getInstance().getItem(skill.getBattle().floor.difficulty) is not { } difficulty)
            return;
        // No entry for this hero passes too. With boPiTimes 2, counts 0 and 1 pass.
        if (remains.asCarcass().getBoPiConfigByHandle(hero.handle) is not { } done || done.count < difficulty.boPiTimes)
            doJob(hero, remains);
    }

    protected virtual void doJob(BattleUnit hero, BattleUnit remains) => hero.asHero().bopi.work(remains);
}
