/*
 * Holds an account's amulets and chips in two pools, tells slot positions from bag positions, and
 * reads socket colours. The item lookups return null and the counts zero whatever the pools
 * contain, and the methods that set, remove or lock have empty bodies. A caller therefore has to
 * cope with null and can't rely on a change being kept.
 */
using brav.vrk.account;

namespace brav.vrk.amulet;

/// <summary>Amulets and chips.</summary>
[Pending]
public sealed class AmuletControl(Account owner)
{
    public Account owner { get; } = owner;

    public readonly Pool<Item> amuletItems = new();
    public readonly Pool<Item> chipItems = new();

    /// <summary>
    /// Worn items lie below 1000 and bag items from 1000 on: 999 is a slot, 1000 isn't.
    /// TakeOffChipCommand relies on this to decide whether to send anything.
    /// </summary>
    public bool checkIsSlotPos(int pos) => pos < 1000;

    public Item? findAmuletItemByPos(int pos) => null;
    public Item? findChipItemByPos(int pos) => null;
    public Item? getChipByChipIndex(int index) => null;
    public int getAmuletCount() => 0;
    public int getAmuletSlotItemCount() => 0;
    public int getChipBagSumCount() => 0;
    public int getChipSlotItemCount() => 0;
    public bool getAmuletLotteryTutorialState(BattleUnit hero) => false;

    public void setSlot(Item item, int index) { }

    public void setAmuletItem(Item item) { }

    public void setChipItem(Item item) { }

    public void rmvAmuletSlotData(int pos) { }

    public void rmvAmuletBagItem(int pos) { }

    public void rmvChipSlotData(int pos) { }

    public void rmvChipBagItem(int pos) { }

    public void lockAmulet(string uuid, bool isLock) { }

    public bool checkFreeLottery() => false;

    public bool checkFinishAmuletTutorial() => false;

    public int amuletExp;
    public int amuletFragment;

    /// <summary>Returns the colour of one of an amulet's three sockets, or -1 for any other index.</summary>
    public int getSlotColorIndexBySlotIndex(Item amulet, int index) => index switch
    {
        0 => amulet.body.amulet.chipSlot1,
        1 => amulet.body.amulet.chipSlot2,
        2 => amulet.body.amulet.chipSlot3,
        _ => -1,
    };
}
