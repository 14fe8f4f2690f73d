using brav.conf;
using brav.core;
using brav.vrk.battle.logic;
using brav.vrk.battle.logic.debug.command;
using brav.vrk.battle.logic.validate;
using LocalServer.Game;
using static ProtoC;

namespace Game.Tests.battle.debug;

/// <summary>The client plays, and is then started again as the server's validator.</summary>
public sealed class ValidatorTests : RecordedBattleFixture
{
    private static ValidateModule validator => ValidateModule.getInstance();

    private static string validatorLog => OpenFile.ReadAllText(Directory.GetFiles(Config.LogRootDir + "log", "validate-2*").Single());

    [Fact]
    public void The_validator_finds_the_same_gains_and_the_boss_kill_counts()
    {
        var ann = player;
        // The block's strength decides when the boss dies.
        arrange(_ => new BlockCollection(ann).Place(new BlockCollection(ann).Create(id: 1, level: 10).uuid, new(2, 2)));
        goToFloor(BOSS_FLOOR);
        var boss = killBoss();
        type("additem2 1");
        goHome();
        Assert.Empty(server.Transact(() => ann.Detail.killBossList));

        validateAll();

        Assert.Equal([boss], server.Transact(() => ann.Detail.killBossList));
        Assert.DoesNotContain(serverLog, line => line.StartsWith("Battle "));
        Assert.Contains($"Boss:{{{ann.ID}:{boss}}}", validatorLog);
    }

    [Fact]
    public void Gains_that_the_record_does_not_explain_are_logged()
    {
        goToFloor(1);
        hero.asHero().charDetailData.gcash += 1000;
        goHome();
        validateAll();
        Assert.Single(serverLog, line => line.Contains("differ from the validator's"));
    }

    [Fact]
    public void A_corpse_lies_on_its_floor_for_the_next_player()
    {
        goToFloor(1);
        type("killself");
        runUntil(() => hero.isRealDead());
        goHome();
        validateAll();

        restartClient();
        enterCamp("bob");
        goToFloor(1);
        Assert.Equal("提灯人", findCorpse().asCorpse().nickname);

        // The corpse is part of the record.
        restartClient();
        beginSignIn("bob");
        awaitArrival();
        Assert.Equal("提灯人", findCorpse().asCorpse().nickname);

        static BattleUnit findCorpse() => battle.unitPool.findUnits(static unit => (UNIT_TYPE)unit.type == UNIT_TYPE.HT_CORPSE).Single();
    }

    [Fact]
    public void A_damaged_record_and_one_that_throws_do_not_stop_the_validator()
    {
        var (damaged, throwing, good) = (playFloor(), playFloor(), playFloor());
        server.Transact(() => server.Battles.Find(throwing)!.Param.floor = 9999);
        server.Transact(() => server.Battles.Find(damaged)!.Record.Restore(frame: 1, [1, 2, 3]));

        validateAll();

        Assert.Equal(2, serverLog.Count(line => line.Contains("could not be validated")));
        Assert.DoesNotContain(serverLog, line => line.Contains(good));
        runSeconds(20);
        Assert.IsType<RequestValidateBattleCommand>(CommandModule.getInstance().getCurrentCommand());
    }

    [Fact]
    public void A_check_file_reads_back_as_the_gains_it_was_written_from()
    {
        var id = playFloor();
        restartClient();
        validator.validateBattle(server.IP, server.ValidatorPort, id, writeLog: true, debugLog: false);
        runUntil(() => !validator.enable);

        var (written, computed) = (new GainFile(), new GainFile());
        written.init(Directory.GetFiles(battle.validate.getValidateDir()).Single());
        var gains = battle.validate.getAllGainInfo().Single();
        (computed.userID, computed.frame) = (gains.playerID, (int)gains.frame);
        computed.init(gains.gains);
        Assert.True(written.equals(computed));
        Assert.Equal(gains.frame, written.startPkt!.frameNum);
    }

    [Fact]
    public void An_analysis_runs_its_copies_to_the_end()
    {
        var id = playFloor();
        restartClient();
        validator.analyzeBattle(server.IP, server.ValidatorPort, id, writeLog: false, analyzeCount: 3, debugLog: false);
        runUntil(() => !validator.enable);
        Assert.Contains("\tfinish, frame:", validatorLog);
    }

    private string playFloor()
    {
        goToFloor(1);
        var id = battle.id;
        goHome();
        return id;
    }
}
