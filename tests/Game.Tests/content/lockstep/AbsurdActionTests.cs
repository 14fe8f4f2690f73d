using brav.core;
using brav.vrk.battle.logic.core;
using brav.vrk.common.etc;
using static ProtoC;
using static ProtoC.FrameSynchr;
using Action = ProtoC.Action;

namespace Game.Tests.content.lockstep;

/// <summary>A modified client can send any action with any parameters. Nobody may gain by that, and the battle must go on.</summary>
[Trait("Category", "Slow")]
public sealed class AbsurdActionTests : ScreenTest
{
    private const int CAMP = 40;
    private const int ACTIONS = 40;
    private const int CHEAT = LockstepRun.FIRST_PLAYER;

    public AbsurdActionTests() => EventModule.getInstance().start();

    public override void Dispose()
    {
        BattleModule.getInstance().closeBattle();
        base.Dispose();
    }

    [Fact]
    public void Absurd_parameters_gain_nothing()
    {
        foreach (ActionType kind in NonsenseAction.KINDS)
        {
            var random = new Random((int)kind);
            Battle battle = LockstepRun.open(CAMP, FRAME_MODE.FM_VALIDATE);
            LockstepRun.step(battle, write(LockstepRun.createArrival(battle, CHEAT, random)), write(LockstepRun.createArrival(battle, CHEAT + 1, random)));
            BattleUnit hero = battle.playerControl.findPlayerBattleUnit(CHEAT)!;
            long wealth = countWealth(hero);
            for (var i = 0; i < ACTIONS; i++)
            {
                Action action = new NonsenseAction(battle, random).create(kind);
                action.PlayerID = CHEAT;
                LockstepRun.step(battle, write(action));

                // A position may happen to be that of an item that gives something when it is used.
                if (kind != ActionType.AT_USE_ITEM)
                    Assert.True(countWealth(hero) <= wealth, $"{kind}: {countWealth(hero)} instead of {wealth}");
            }
        }
    }

    [Fact]
    public void A_hero_with_an_altered_state_joins_the_next_floor()
    {
        for (var seed = 0; seed < 100; seed++)
        {
            var random = new Random(seed);
            Battle battle = LockstepRun.open(seed % CAMP, FRAME_MODE.FM_VALIDATE);
            LockstepRun.step(battle, write(LockstepRun.createArrival(battle, CHEAT, random)));
            var state = new UnitBattleData();
            battle.playerControl.findPlayerBattleUnit(CHEAT)!.storeUnitBattleData(state);
            byte[] bytes = LockstepBattles.write(state.dump);
            Tampering.alter(bytes, random, start: sizeof(ushort));

            battle = LockstepRun.open((seed + 1) % CAMP, FRAME_MODE.FM_VALIDATE);
            Action arrival = LockstepRun.createArrival(battle, CHEAT, random);
            arrival.body.putUnit.data = LockstepBattles.read<UnitBattleData>(bytes);
            LockstepRun.step(battle, write(arrival));
            step(battle, frames: 20);
        }
    }

    private static byte[] write(Action action) => LockstepBattles.write(action.dump);

    /// <summary>Money, points and the number of items, worn or not.</summary>
    private static long countWealth(BattleUnit hero)
    {
        CharacterDetailData character = hero.asHero().charDetailData;
        int worn = Enumerable.Range(0, (int)EQUIP_SLOT_TYPE.EST_COUNT).Count(slot => hero.equip.getEquip((EQUIP_SLOT_TYPE)slot) != null);
        int carried = ItemReader.getInstance().getAllItem().Keys.Sum(id => hero.asHero().bag.getItemSum(id));
        return character.gcash + character.mcash + hero.attribute.exp + worn + carried;
    }
}
