/*
 * Fills an account beyond what one list or message can hold and checks that the client still gets
 * in and keeps its items. growOld prepares the stored player, then the client enters the camp
 * again and visits two floors. Items are counted in the bag and the mailbox together, because what
 * doesn't fit is moved into overflow mails.
 */
using brav.vrk.common.etc;
using LocalServer.Game;
using LocalServer.Game.Conversations;
using static ProtoC;

namespace Game.Tests.server;

/// <summary>A list in a message holds 255 entries, and a message 64 KB. What grows with the years must not keep its owner out.</summary>
public sealed class LongPlayedAccountTests : ClientFixture
{
    private const int MANY = 300;
    private const uint MAIL = 44001;
    private const int LARGEST_BAG = 2003;
    private const int GREATSWORD = 1002;
    private const int AMULET = 3001;
    private const int CHIP = 3101;

    [Fact]
    public void An_account_of_many_years_enters_the_camp_and_a_floor_and_loses_nothing()
    {
        enterCamp();
        arrange(growOld);
        var owned = stored(countItems);

        reenterCamp();
        // The client must see the 300 old mails; the overflow mails come on top and are
        // subtracted.
        Assert.Equal(MANY, account.mailControl.getCount() - countOverflow());
        goToFloor(1);
        goToFloor(2);

        Assert.Equal(owned, stored(countItems));
        Assert.InRange(countOverflow(), 1, 10); // the rest still fits
    }

    private static int countItems(Player player) =>
        player.Inventory.In(BAG_TYPE.BT_BAG).Count + player.Mailbox.All.Sum(mail => mail.items.Count);

    private int countOverflow() => stored(player => player.Mailbox.All.Count(mail => mail.mailInfoID == MultilingualMailData.OVERFLOW));

    private void growOld(Player player)
    {
        var user = player.User;
        // Counts the mails that are already there, so the total is exactly 300.
        while (player.Mailbox.All.Count() < MANY)
            player.Mailbox.SendWithText(MAIL, new string('x', 2_000));
        for (var i = 0; i < MANY; i++)
        {
            user.Section<Purchases>().history.Add(new() { date = 20200101 + i, payDataList = [] });
            user.Section<BlackList>().users.Add(new() { userID = (uint)(5000 + i), nickname = "bob" });
            // 300 values of 2,000 characters are far more than one message of 64 KB can carry.
            user.Section<CustomValues>().values.Add(new() { key = $"{i}", value = new string('x', 2_000) });
        }

        var inventory = player.Inventory;
        // The bags go in before the free slots are listed below, so that the room they add is
        // filled as well.
        for (var bag = 0; bag < Inventory.BagSlotCount; bag++)
            inventory.Put(new Slot(BAG_TYPE.BT_BAGLIST, bag), server.Items.Create(LARGEST_BAG));
        var sword = server.Items.CreateEquipment((int)EquipGeneraterRuleReader.getInstance().getMaxLevelRuleID(GREATSWORD));
        // Pads the sword to at least 600 bytes, so that about 110 of them exceed 64 KB.
        while (Wire.Write(sword).Length < 600)
            sword.body.equip.damageList.Add(1);
        // The list is copied first because each Put changes which slots are free.
        foreach (var slot in inventory.FreeSlots().ToList())
            inventory.Put(slot, sword);
        foreach (var (type, id) in ((BAG_TYPE, int)[])[(BAG_TYPE.BT_AMULET, AMULET), (BAG_TYPE.BT_CHIP, CHIP)])
            for (var i = 0; i < MANY; i++)
                inventory.Put(new Slot(type, -1, Slot.FirstSpareAmuletPos + i), server.Items.CreateAmuletOrChip(id, 1));
    }
}
