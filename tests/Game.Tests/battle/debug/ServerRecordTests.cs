using brav.conf;
using brav.core;
using brav.vrk.battle.logic.core;
using brav.vrk.battle.logic.validate;
using Engine;
using static ProtoC;

namespace Game.Tests.battle.debug;

/// <summary>The developer tools for battles that the server has recorded.</summary>
public sealed class ServerRecordTests : RecordedBattleFixture
{
    private readonly string m_battleID;

    public ServerRecordTests()
    {
        goToFloor(1);
        m_battleID = battle.id;
        type("lvup 4");
        type("deletefriend 1");
        goHome();
        restartClient();
        Folders.Application = Directory.CreateDirectory(Config.LogRootDir + "program").FullName;
    }

    private static ValidateModule validator => ValidateModule.getInstance();

    [Theory]
    [InlineData("回放战场(netlog)")]
    [InlineData("回放战场(server,加密)")]
    public void A_downloaded_battle_is_stepped_played_and_closed(string button)
    {
        openScene(m_battleID);
        tapTool(button);
        settle();

        tapTool("▶I");
        Assert.Equal(1u, battle.frame.currentFrame);
        tapTool("▶");
        runUntil(() => hero?.attribute.level == 5);
        while (battle.frame.currentFrame < battle.frame.getServerFrame())
        {
            step();
            Assert.False(CommandModule.getInstance().hasCommand(), "A recorded line sent a request.");
        }
        Assert.Single(battle.validate.getAllGainInfo());

        tapTool("□");
        step(10);
        Assert.Null(battle);
    }

    [Fact]
    public void The_list_file_repeats_a_battle_and_stops_at_an_end_frame()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(ValidateModule.listPath)!);
        File.WriteAllLines(ValidateModule.listPath, [m_battleID, m_battleID, $"connect {server.IP}:{server.ValidatorPort}", $"{m_battleID}:7"]);
        openScene("validate");

        tapTool("验证战场(server)");
        runUntil(() => !validator.enable);

        Assert.Equal((3, 0, 7u), (validator.validatedCount, validator.waitCount, battle.frame.currentFrame));
    }

    [Fact]
    public void The_batch_check_writes_a_result_only_if_the_gains_differ()
    {
        var checkFile = Directory.GetFiles(validate(m_battleID, writeLog: true)!.validate.getValidateDir()).Single();
        var userID = battle.validate.getAllGainInfo().Single().playerID;
        var folder = Directory.CreateDirectory($"{Config.LogRootDir}battlelog/{m_battleID}").FullName;
        var (name, gains) = (Path.GetFileName(checkFile), File.ReadAllBytes(checkFile));
        Assert.Equal("action:unknown", check());

        File.WriteAllBytes($"{folder}/{name[GainFile.CHECK_PREFIX.Length..]}", gains);
        File.WriteAllBytes($"{folder}/{name}", gains);
        Assert.Null(check());

        File.WriteAllBytes($"{folder}/{name}", [.. gains, .. gains]);
        Assert.Equal("action:validater error", check());

        string? check()
        {
            new GainCheck(folder, userID).run(id => validate(id, writeLog: false));
            return File.Exists(GainCheck.resultPath) ? File.ReadLines(GainCheck.resultPath).First() : null;
        }
    }

    private Battle? validate(string battleID, bool writeLog)
    {
        validator.validateBattle(server.IP, server.ValidatorPort, battleID, writeLog, debugLog: false);
        runUntil(() => !validator.enable);
        return BattleModule.getInstance().getBattle();
    }

    private void openScene(string battleID)
    {
        Preferences.Set("LastCheckedNetLog", $"{server.IP}:{server.Port}");
        Preferences.Set("LastCheckedBattleID", battleID);
        Scenes.Load("Scenes/BattleLogDebug");
        step(3);
    }
}
