namespace brav.vrk.battle.logic.debug.command;

/// <summary>Reports each hero's gains to the server and closes the validated battle.</summary>
public sealed class ReportValidateResultCommand : ValidatorCommand
{
    public override void start()
    {
        var battle = battles.getBattle()!;
        uint lastGainFrame = 0;
        foreach (var info in battle.validate.getAllGainInfo())
        {
            debuger.assert(info.frame >= lastGainFrame);
            lastGainFrame = info.frame;
            report(battle, info);
        }
        if (battle.validate.isKilledBoss)
            session.doSavaBossDrops((int)battle.battleBuildParam.randomNum, battle.validate.getBossDrop());
        session.sendValidateBattleFinish(lastGainFrame);
        battles.closeBattle();
        finish(true);
    }

    private static void report(Battle battle, ValidateInfo info)
    {
        session.sendValidateBattleResultInfo(battle.id, info.playerID, info.nickname, info.frame, info.useDebugCommand, info.gains);
        if (info.corpse != "")
            session.doSaveCorpse(info.playerID, battle.floor.difficulty, battle.floor.currentFloor, info.corpse, info.worldId);
        foreach (var message in info.passMessages)
            session.sendMessage(message);
    }
}

/// <summary>Ends a validator run, even if the queue is cleared before this command starts.</summary>
public sealed class StopValidateBattleCommand : ValidatorCommand
{
    public override void release() => validator.enable = false;
}

/// <summary>Counts a battle of the list file as done.</summary>
public sealed class UpdateValidateCountCommand : ValidatorCommand
{
    public override void start()
    {
        validator.waitCount--;
        validator.validatedCount++;
        finish(true);
    }
}
