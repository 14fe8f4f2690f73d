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

namespace brav.vrk.battle.logic.net.command;

/// <summary>Loads everything that the server holds of the selected character and its account.</summary>
public sealed class LoadCharacterInfoCommand : Command
{
    public override void start()
    {
        ProgressReportModule.getInstance().open();
        CommandModule.getInstance().insertCommand(new CommandGroup(createLoads(GlobalConfigReader.getInstance())));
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
