using brav.vrk.amulet.e;
using brav.vrk.item.command;

namespace brav.vrk.amulet.command;

/// <summary>Decomposes the amulets at the given positions, in batches of at most 255.</summary>
public sealed class StartFenJieCommand(IEnumerable<int> targets) : Transaction
{
    private const int BATCH_SIZE = byte.MaxValue;

    private readonly List<AmuletFenJieCommand> m_batches =
        [.. targets.Chunk(BATCH_SIZE).Select(batch => new AmuletFenJieCommand([.. batch]))];

    public override bool changesAssets => true;

    public override void prepare() => m_batches.ForEach(addCommand);

    public override void onFinish()
    {
        if (m_batches.Exists(batch => batch.isAccepted))
            EventModule.raise<FinishAmuletFenJieEvent>();
        base.onFinish();
    }
}

public sealed class AmuletFenJieCommand : ItemCommand
{
    private readonly List<int> m_targets;

    public AmuletFenJieCommand(List<int> targets) => (m_targets, m_checkItemVersion) = (targets, false);

    public bool isAccepted { get; private set; }

    protected override void excute() => session.sendAmuletFenJie(m_targets);

    protected override void registerCommand() => onAnswer<P_SC_DecomposeAmulet_Ack>(ack => onResult(ack.code, ack.itemVersion));

    protected override void onSuccessImp() => isAccepted = true;
}

public sealed class AmuletUpLevelCommand(int targetPos) : ItemCommand
{
    protected override void excute() => session.sendAmuletUpLevel(targetPos);

    protected override void registerCommand() => onAnswer<P_SC_UpgradeAmulet_Ack>(ack => onResult(ack.code, ack.itemVersion));

    protected override void onSuccessImp() => EventModule.raise<FinishAmuletUpLevelEvent>(e => e.itemPos = targetPos);
}

/// <param name="srcValue">The attribute's value before the roll.</param>
public sealed class ReplaceAmuletAttrCommand(int pos, int srcValue) : ItemCommand
{
    protected override void excute() => session.sendReplaceAmuletAttr(pos);

    protected override void registerCommand() => onAnswer<P_SC_ReplaceAmuletAttr_Ack>(ack => onResult(ack.code, ack.itemVersion));

    protected override void onSuccessImp() =>
        EventModule.raise<FinishReplaceAmuletAttrEvent>(e => (e.itemPos, e.srcValue) = (pos, srcValue));
}

public sealed class ReplaceAmuletSlotCommand(int itemPos, int chipSlot) : ItemCommand
{
    protected override void excute() => session.sendReplaceAmuletSlot(itemPos, chipSlot);

    protected override void registerCommand() => onAnswer<P_SC_ReplaceAmuletSlot_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<FinishReplaceAmuletSlotEvent>(e => (e.code, e.itemPos, e.slotIndex) = (ack.code, itemPos, chipSlot));
    });
}

/// <summary>Merges a chip with identical ones into one of the next level.</summary>
public sealed class ChipUpOrderCommand(Item chip) : ItemCommand
{
    private readonly Item m_before = ProtoTypeClone(chip);

    protected override void excute() => session.sendChipUpOrder(m_before.pos);

    protected override void registerCommand() => onAnswer<P_SC_UpgradeChip_Ack>(ack => onResult(ack.code, ack.itemVersion));

    protected override void onSuccessImp()
    {
        if (account?.amuletControl is { } amulets && findUpgraded(amulets) is { } upgraded)
            EventModule.raise<FinishChipUpOrderEvent>(e => e.item = upgraded);
    }

    private Item? findUpgraded(AmuletControl amulets)
    {
        var before = m_before.body.chip;
        return amulets.getChipItem(m_before.id, before.level + 1, before.attrAffixID, before.attrTypes, amulets.checkIsSlotPos(m_before.pos));
    }
}

/// <summary>Merges all the chips in the bag that can be merged.</summary>
public sealed class ChipUpFastCommand : ItemCommand
{
    protected override void excute() => session.sendChipUpFast();

    protected override void registerCommand() => onAnswer<P_SC_UpgradeAllChips_Ack>(ack => onResult(ack.code, ack.itemVersion));

    protected override void onSuccessImp() => EventModule.raise<FinishChipUpFastEvent>();
}

public sealed class TakeOffChipCommand(int targetPos) : ItemCommand
{
    protected override void excute() => session.sendTakeOffChip(targetPos);

    protected override void registerCommand() => onAnswer<P_SC_TakeOffChip_Ack>(ack => onResult(ack.code, ack.itemVersion));
}
