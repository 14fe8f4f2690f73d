namespace brav.vrk.amulet.e;

/// <summary>Locks or unlocks the bag screen's input while a request is out.</summary>
public sealed class SendLockEvent : EventBase
{
    public bool isLock;
}

public sealed class FinishAmuletLotteryEvent : EventBase
{
    public bool isSpecialLottery; // false for the reward that a number of draws earns
}

public sealed class FinishClaimAmuletRewardEvent : EventBase;

/// <summary>All chosen amulets have been decomposed.</summary>
public sealed class FinishAmuletFenJieEvent : EventBase;

public sealed class FinishAmuletUpLevelEvent : EventBase
{
    public int itemPos;
}

public sealed class FinishChipUpFastEvent : EventBase;

public sealed class FinishChipUpOrderEvent : EventBase
{
    public string uuid; // of the chip that was chosen
    public Item item; // the new one
}

public sealed class FinishReplaceAmuletAttrEvent : EventBase
{
    public int itemPos;
    public int srcValue; // before the roll
}

public sealed class FinishReplaceAmuletSlotEvent : EventBase
{
    public ushort code;
    public int itemPos;
    public int slotIndex;
}
