using brav.ui;
using brav.vrk.quest.etc;
using game.ui.uidata.bag;
using LocalServer.Game;
using static ProtoC;
using static ProtoC.CHARACTER_CASH_TYPE;

namespace Game.Tests.game.quest;

/// <summary>An evening with nearly full bags: what the screens show is what the player gets.</summary>
public sealed class EveningRewardsTests : ActivityFixture
{
    private const string SIGN_IN = UIPaths.SIGN + "/SignIn/";
    private const uint WOLF = 1001;
    private const uint WOLF_QUEST = 1;
    private const uint POTION_QUEST = 6;
    private const int STACK = 20;

    [Fact]
    public void Every_reward_reaches_the_bags_the_wallet_or_the_mailbox()
    {
        arrange(player =>
        {
            player.Mailbox.All.ToList().ForEach(mail => player.Mailbox.Take(mail.id));
            player.Inventory.Add(server.Items.Create(SampleItems.Potion, STACK - 2 - player.Inventory.Count(SampleItems.Potion)));
            while (player.Inventory.FreeSlots().Any())
                player.Inventory.Add(SampleItems.Equipment(server.Items, SampleItems.Greatsword));
        });
        returnWithLevel(4);
        claim(() => press(SIGN_IN + "Days/ScrollView/Grid/Day (0)/Take"), popup, bagsAndMails);
        claimPopup();
        press(SIGN_IN + "Window/Close");

        goToFloor(1);
        for (var i = 0; i < 10; i++)
            kill(spawn(WOLF));
        goHome();
        claimQuest(WOLF_QUEST);
        character.quest.debugFinishQuest(POTION_QUEST);
        settle();
        claimQuest(POTION_QUEST);
        Assert.Equal(STACK, owned(SampleItems.Potion));

        arrange(player => player.Inventory.Remove(Slot.InBag(0, 8)));
        arrange(player => player.Inventory.Remove(Slot.InBag(0, 9)));
        open(UIPaths.MAIL);
        claim(() => press(UIPaths.MAIL + "/Window/ClaimAll"), popup, bags);
        Assert.Equal(STACK + 3, owned(SampleItems.Potion));
        claimPopup();

        assertHeroHasIt();
        reenterCamp();
        assertHeroHasIt();
    }

    private static uint goldID => ItemUIUtils.getCurrencyInfo(UIRewardType.GCASH)!.id;

    private static IEnumerable<(uint ID, long Count)> bags(Player player) =>
        [.. player.Inventory.In(BAG_TYPE.BT_BAG).Select(item => (item.id, (long)item.count)), (goldID, player.Wallet[CCT_GCASH])];

    private static IEnumerable<(uint ID, long Count)> bagsAndMails(Player player) =>
        bags(player).Concat(player.Mailbox.All.Where(mail => !mail.isTake).SelectMany(mail => mail.items).Select(item => (item.id, (long)item.count)));

    private static IEnumerable<UIRewardItem> popup() => Assert.Single(character.item.uiRewardDataList).rewardData.itemList;

    private static string describe(IEnumerable<(uint ID, long Count)> counts) => string.Join(' ', counts
        .GroupBy(entry => entry.ID, entry => entry.Count)
        .Where(group => group.Sum() != 0)
        .OrderBy(group => group.Key)
        .Select(group => $"{group.Key}x{group.Sum()}"));

    private void assertHeroHasIt()
    {
        Assert.Equal(stored(player => player.Wallet[CCT_GCASH]), gold);
        Assert.All(stored(player => player.Inventory.In(BAG_TYPE.BT_BAG)), item =>
            Assert.Equal(item.count, hero.asHero().bag.findItem(item.bagIndex, item.pos)?.count));
    }

    /// <summary>Compares what a claim has shown with what the server holds afterwards.</summary>
    private void claim(System.Action act, Func<IEnumerable<UIRewardItem>> shown, Func<Player, IEnumerable<(uint ID, long Count)>> where)
    {
        var before = stored(player => where(player).ToList());
        act();
        var gains = stored(player => where(player).Concat(before.Select(entry => (entry.ID, -entry.Count))).ToList());
        Assert.Equal(describe(shown().Select(entry => (entry.getItemInfo()!.id, (long)entry.getCount()))), describe(gains));
    }

    private void claimQuest(uint id)
    {
        open(UIPaths.ACHIEVEMENT);
        press(UIPaths.ACHIEVEMENT + "/TabButton/TabB_Day");
        claim(() => press(UIPaths.ACHIEVEMENT + "/Achi_list/ScrollView/Grid/Achi_bg (0)/Get"), listed, bagsAndMails);
        Assert.Equal(1, character.quest.findQuest(id)!.isTakeReward);
        runSeconds(1.5f);
        press(UIPaths.ACHIEVEMENT + "/Close");

        IEnumerable<UIRewardItem> listed() => QuestReader.getInstance().getItem(id)!.awardTables.Select(group =>
        {
            var entry = new UIRewardItem();
            entry.init(group);
            return entry;
        });
    }
}
