/*
 * Drives the BattleModule singleton through its states by hand: create, enter, wait, battle and
 * leave. The tests call the finish callbacks themselves, so each step completes exactly where the
 * test says. The commands they hand in are Recorded instances, which note that they ran and finish
 * at once. A battle is first the loading battle and becomes the current one only in switchBattle.
 */
using brav.core;
using brav.vrk.account;
using brav.vrk.battle.logic.core;
using game;
using static brav.vrk.battle.logic.core.BattleModule.STATE;
using static ProtoC;

namespace Game.Tests.battle.core;

public class BattleModuleTests : BattleFixture
{
    private static BattleModule m_module => BattleModule.getInstance();
    private readonly List<Command> m_done = [];

    /// <summary>
    /// A battle entered later takes its localPlayerID from this account.
    /// </summary>
    public BattleModuleTests() => GameDataCenter.getInstance().currentAccount = new Account { isLogin = true, userID = LOCAL_PLAYER };

    [Fact]
    public void The_module_steps_through_creating_entering_and_leaving_battles()
    {
        var create = new Recorded(m_done);
        // This command records into a throwaway list, so m_done shows only whether the second one
        // ran.
        m_module.createBattle(new Recorded([]));
        m_module.createBattle(create);
        m_module.routine(16);
        Assert.Equal([create], m_done);
        m_module.onCreateBattleFinish(true);
        Assert.Equal(ENTER, m_module.getState());

        m_module.enterBattle("", "next", "login");
        Battle next = m_module.getLoadingBattle()!;
        Assert.Equal(("next", LOCAL_PLAYER), (next.id, next.localPlayerID));
        m_module.onEnterBattleFinish(true);
        Assert.Equal(WAIT_BATTLE, m_module.getState());
        next.initByBuildParam(newParam());
        m_module.switchBattle();
        Assert.Equal((next, null, BATTLE), (m_module.getBattle(), m_module.getLoadingBattle(), m_module.getState()));
        next.open();
        next.writeLogFlag = true;

        m_module.leaveBattle(next.unitPool.spawnObject(unitRow(HERO, UNIT_TYPE.HT_HERO)));
        // Entering is requested while the module is still leaving, so the end of the leave leads
        // to ENTER and not to NONE.
        m_module.enterBattle("", "third", "gonext");
        next.writeLogFlag = true;
        m_module.onLeaveBattleFinish();
        Assert.Equal((null, ENTER), (m_module.getBattle(), m_module.getState()));
        Assert.True(m_module.defaultLogFlag);
        // A failed entry drops the loading battle, and with no current battle left the state falls
        // back to NONE.
        m_module.onEnterBattleFinish(false);
        Assert.Equal((null, NONE), (m_module.getLoadingBattle(), m_module.getState()));
    }

    [Fact]
    public void Calls_in_the_wrong_state_throw()
    {
        Assert.ThrowsAny<Exception>(m_module.switchBattle);
        Assert.ThrowsAny<Exception>(() => m_module.onCreateBattleFinish(true));
        Assert.ThrowsAny<Exception>(m_module.onLeaveBattleFinish);
        Assert.ThrowsAny<Exception>(() => m_module.addLeaveBattleCommand(new Recorded(m_done)));

        m_module.setState(ENTER);
        Assert.ThrowsAny<Exception>(() => m_module.routine(16)); // there is nothing to enter
        // Asking for a creation while entering does not throw, but it must not disturb the state
        // either.
        m_module.createBattle(new Recorded(m_done));
        Assert.Equal(ENTER, m_module.getState());
    }

    [Fact]
    public void The_current_battle_can_be_reused_as_the_next_one()
    {
        m_module.debugSetBattle(battle);
        // The same battle is both current and loading here, so the switch must not lose it.
        m_module.forceResetLoadingBattle(battle);
        m_module.switchBattle();
        Assert.Equal((battle, BATTLE), (m_module.getBattle(), m_module.getState()));

        m_module.createBattle(new Recorded(m_done));
        // A failed creation returns to BATTLE because a battle is still running.
        m_module.onCreateBattleFinish(false);
        Assert.Equal(BATTLE, m_module.getState());
        m_module.routine(16);
        m_module.closeBattle();
        Assert.Equal((null, NONE), (m_module.getBattle(), m_module.getState()));
    }

    private sealed class Recorded(List<Command> done) : Command
    {
        public override void start()
        {
            done.Add(this);
            finish(true);
        }
    }
}
