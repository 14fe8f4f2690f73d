using brav.vrk.account;

namespace brav.vrk.amulet;

/// <summary>Amulets and chips.</summary>
[Pending]
public sealed class AmuletControl(Account owner)
{
    public Account owner { get; } = owner;

    public bool checkIsSlotPos(int pos) => pos < 1000;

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
}
