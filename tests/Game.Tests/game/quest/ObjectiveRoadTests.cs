using brav.ui;
using brav.vrk.battle.logic.net.command;
using brav.vrk.guild.command;
using game.ui.uidata.achievement;
using static ProtoC;
using static ProtoC.QuestObjectType;
using static TestObjectives;

namespace Game.Tests.game.quest;

/// <summary>Objectives that count the events of real requests.</summary>
public sealed class ObjectiveRoadTests : GuildFixture
{
    [Fact]
    public void A_guild_sign_in_counts_unless_it_is_refused()
    {
        const uint ROLL_CALL = 16;
        QuestObject signIns = enable(QOT_SIGN, goal: 5);
        found();

        run(new GuildSignCommand());
        run(new GuildSignCommand());
        Assert.Equal(1u, signIns.getProgress());

        openGuild();
        open(UIPaths.ACHIEVEMENT, (int)AchievementUIData.Tab.Guild);
        press(UIPaths.ACHIEVEMENT + "/Achi_list/ScrollView/Grid/Achi_bg (0)/Get");
        Assert.Equal(1, character.quest.findQuest(ROLL_CALL)!.isTakeReward);
    }

    [Fact]
    public void A_bought_fashion_counts_once()
    {
        const uint JESTER_HAT = 2;
        QuestObject fashions = enable(QOT_GET_FASHION, goal: 5);
        arrange(player => player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_MCASH, 10_000));

        run(new BuyFashionCommand(JESTER_HAT, costType: 0));

        Assert.Equal(1u, fashions.getProgress());
    }
}
