using brav.vrk.account;
using brav.vrk.achievement.command;
using brav.vrk.amulet.command;
using brav.vrk.growth.command;
using brav.vrk.guild.command;
using brav.vrk.handbook.command;
using brav.vrk.mokuai;
using brav.vrk.pay;
using brav.vrk.quest;
using brav.vrk.quest.command;
using brav.vrk.talent.command;
using game.ui.uidata;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Loads everything that the server holds of the selected character and its account.</summary>
public sealed class LoadCharacterInfoCommand : Command
{
    public override void start()
    {
        ProgressReportModule.getInstance().open();
        CommandModule.getInstance().insertCommand(new CharacterLoads(createLoads(GlobalConfigReader.getInstance())));
        finish(true);
    }

    /// <summary>In the order in which they are sent and answered.</summary>
    private static Command[] createLoads(GlobalConfigReader config) =>
    [
        new GetOnelyRecordCommand(),
        new GetMonthlyRecordCommand(),
        new GetWeeklyRecordCommand(),
        new GetDailyRecordCommand(),
        new LoadCustomDataCommand(),
        new LoadChipDataCommand(),
        new LoadAmuletDataCommand(),
        new GetGuildScoreCommand(type: 0, page: 0),
        new GetPersonScoreCommand(type: 0, page: 0),
        new LoadSelfGuildDataCommand(),
        new LoadPrayCountCommand(),
        new LoadPrayCommand(),
        new LoadTalentCommand(),
        new LoadHandBookCommand(),
        new LoadRealMonthCardCommand(openUI: false),
        new LoadActivityPayRecordCommand(),
        new LoadTotoalAmountCommand(),
        new LoadPayRecordCommand(),
        new GetExtractorDataCommand(),
        new LoadMokuaiCommand(),
        new LoadMopanPresetPlanCommand(),
        new GetMpRaidDataCommand(),
        new LoadActivityLeTouCommand(),
        new LoadActivityCommand(),
        new LoadSeasonInfoCommand(),
        new GetOwnedFashionCommand(),
        new GetCurEquipFashionDataCommand(),
        new LoadFriendCommand(),
        new GetWarehouseDataCommand(),
        new LoadGrowthCommand(),
        new LoadAchievementCommand(),
        new LoadQuestCommand(),
        new GetMailCommand(),
        new LoadChatRecordCommand(CHAT_CHANNEL_TYPE.CCT_GUILD, time.now() - config.guild_chat_load_time),
        new LoadChatRecordCommand(CHAT_CHANNEL_TYPE.CCT_WORLD, time.now() - config.world_chat_load_time),
        new LoadChatRecordCommand(CHAT_CHANNEL_TYPE.CCT_PRIVATE, config.private_chat_load_time),
        new GetBlackListReqCommand(),
        new GetEndlessDataCommand(),
        new GetBuyGrowthFundData(),
    ];
}

/// <summary>
/// Nothing can be played without these loads, so the player goes back to the sign-in if the server refuses one. The local server
/// also refuses by not answering, so there the sign-in ends if the next connection doesn't bring the answer either.
/// </summary>
public sealed class CharacterLoads(IEnumerable<Command> commands) : CommandGroup(commands)
{
    private static Account? account => GameDataCenter.getInstance().currentAccount;

    public override bool handleTimeout()
    {
        if (account is { isLoadingAgain: true } && BattleSessionModule.getInstance().getSession().hasExtensions)
        {
            GameCore.returnToLauncher(LoginStringTable.LoginErrorTimeout);
            return true;
        }
        account?.isLoadingAgain = true;

        // The rest of the sign-in is dropped, too. It would end without a connection, and count as done on the next one.
        CommandModule.getInstance().reset();
        CommandModule.getInstance().addCommand(new DisconnectCommand());
        return true;
    }

    public override void onFinish()
    {
        base.onFinish();
        account?.isLoadingAgain = false;
    }

    public override void reset()
    {
        base.reset();
        GameCore.returnToLauncher(LoginStringTable.ServerLoginError_15);
    }
}
