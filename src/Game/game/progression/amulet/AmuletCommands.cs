/*
 * Sends the player's requests to change amulets and chips, and turns the answers into events for
 * the screens. In each ItemCommand, excute sends the request, registerCommand passes the answer's
 * code and item version to onResult, and onSuccessImp holds what follows a success. Decomposing is
 * a transaction on top of this: it splits the targets into several commands and reports once at
 * the end.
 */
using brav.vrk.amulet.e;
using brav.vrk.item;
using brav.vrk.item.command;

namespace brav.vrk.amulet.command;

/// <summary>Decomposes amulets, in batches of at most 255.</summary>
public sealed class StartFenJieCommand(IEnumerable<ChosenItem> targets) : Transaction
{
    private const int BATCH_SIZE = byte.MaxValue;

    /// <summary>
    /// The batches are built with the transaction and keep the order of the targets: 600 amulets
    /// give 255, 255 and 90. Without targets there is no batch, and onFinish takes the refresh
    /// branch.
    /// </summary>
    private readonly List<AmuletFenJieCommand> m_batches =
        [.. targets.Chunk(BATCH_SIZE).Select(batch => new AmuletFenJieCommand(batch))];

    public override bool changesAssets => true;

    public override void prepare() => m_batches.ForEach(addCommand);

    public override void onFinish()
    {
        // One accepted batch is enough to report success, even if others were refused, since some
        // amulets are gone by then.
        if (m_batches.Exists(batch => batch.isAccepted))
            EventModule.raise<FinishAmuletFenJieEvent>();
        else
            EventModule.raise<RefreshAmuletUIEvent>();
        base.onFinish();
    }
}

public sealed class AmuletFenJieCommand : ItemCommand
{
    private readonly ChosenItem[] m_targets;

    public AmuletFenJieCommand(ChosenItem[] targets) : base(targets) => (m_targets, m_checkItemVersion) = (targets, false);

    /// <summary>
    /// Stays false until the server accepts the batch; StartFenJieCommand reads it when all is
    /// over.
    /// </summary>
    public bool isAccepted { get; private set; }

    protected override void excute() => session.sendAmuletFenJie([.. m_targets.Select(amulet => amulet.pos)]);

    protected override void registerCommand() => onAnswer<P_SC_DecomposeAmulet_Ack>(ack => onResult(ack.code, ack.itemVersion));

    protected override void onSuccessImp() => isAccepted = true;
}

public sealed class AmuletUpLevelCommand(ChosenItem amulet) : ItemCommand(amulet)
{
    protected override void excute() => session.sendAmuletUpLevel(amulet.pos);

    protected override void registerCommand() => onAnswer<P_SC_UpgradeAmulet_Ack>(ack => onResult(ack.code, ack.itemVersion));

    protected override void onSuccessImp() => EventModule.raise<FinishAmuletUpLevelEvent>(e => e.itemPos = amulet.pos);
}

/// <param name="srcValue">The attribute's value before the roll.</param>
public sealed class ReplaceAmuletAttrCommand(ChosenItem amulet, int srcValue) : ItemCommand(amulet)
{
    protected override void excute() => session.sendReplaceAmuletAttr(amulet.pos);

    protected override void registerCommand() => onAnswer<P_SC_ReplaceAmuletAttr_Ack>(ack => onResult(ack.code, ack.itemVersion));

    protected override void onSuccessImp() =>
        EventModule.raise<FinishReplaceAmuletAttrEvent>(e => (e.itemPos, e.srcValue) = (amulet.pos, srcValue));
}

public sealed class ReplaceAmuletSlotCommand(ChosenItem amulet, int chipSlot) : ItemCommand(amulet)
{
    protected override void excute() => session.sendReplaceAmuletSlot(amulet.pos, chipSlot);

    /// <summary>
    /// Unlike its neighbours, this raises its event for a refusal as well, so listeners must check
    /// the code. The event comes after onResult has dealt with the answer.
    /// </summary>
    protected override void registerCommand() => onAnswer<P_SC_ReplaceAmuletSlot_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<FinishReplaceAmuletSlotEvent>(e => (e.code, e.itemPos, e.slotIndex) = (ack.code, amulet.pos, chipSlot));
    });
}

/// <summary>Merges a chip with identical ones into one of the next level.</summary>
public sealed class ChipUpOrderCommand(ChosenItem chip) : ItemCommand(chip)
{
    protected override void excute() => session.sendChipUpOrder(chip.pos);

    protected override void registerCommand() => onAnswer<P_SC_UpgradeChip_Ack>(ack => onResult(ack.code, ack.itemVersion));

    protected override void onSuccessImp()
    {
        // Without a matching chip no event is raised, although the merge succeeded.
        if (account?.amuletControl is { } amulets && findUpgraded(amulets) is { } upgraded)
            EventModule.raise<FinishChipUpOrderEvent>(e => (e.uuid, e.item) = (chip.uuid, upgraded));
    }

    /// <summary>
    /// The answer doesn't name the new chip, so it is searched for by what a merge keeps: id, affix
    /// and attribute types, one level higher, and on the same side of slot and bag. A level 2 chip
    /// at position 1003 leads to a level 3 chip in the bag.
    /// </summary>
    private Item? findUpgraded(AmuletControl amulets)
    {
        var before = chip.found.body.chip;
        return amulets.getChipItem(chip.found.id, before.level + 1, before.attrAffixID, before.attrTypes, amulets.checkIsSlotPos(chip.pos));
    }
}

/// <summary>Merges all the chips in the bag that can be merged.</summary>
public sealed class ChipUpFastCommand : ItemCommand
{
    protected override void excute() => session.sendChipUpFast();

    protected override void registerCommand() => onAnswer<P_SC_UpgradeAllChips_Ack>(ack => onResult(ack.code, ack.itemVersion));

    protected override void onSuccessImp() => EventModule.raise<FinishChipUpFastEvent>();
}

/// <summary>Does nothing if the chip has been taken off already.</summary>
public sealed class TakeOffChipCommand(ChosenItem chip) : ItemCommand(chip)
{
    protected override void excute()
    {
        // A position of 1000 or more means that the chip is in the bag. Then, or without an
        // account, no request goes out and no answer would come, so the command has to finish
        // itself, as a success.
        if (account?.amuletControl.checkIsSlotPos(chip.pos) == true)
            session.sendTakeOffChip(chip.pos);
        else
            finish(true);
    }

    protected override void registerCommand() => onAnswer<P_SC_TakeOffChip_Ack>(ack => onResult(ack.code, ack.itemVersion));
}
