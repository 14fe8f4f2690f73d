using brav.vrk.battle.logic.equip.e;

namespace brav.vrk.item.command;

/// <summary>Forges a drawing into a free bag position.</summary>
public sealed class ForgeEquipCommand(uint drawingID, int bagIndex, int pos) : ItemCommand
{
    protected override void excute() => session.ForgeEquipReq(drawingID, bagIndex, pos);

    protected override void registerCommand() => onAnswer<P_SC_ForgeEquip_Ack>(ack =>
    {
        // Looked up first: the next command clears the updates.
        Item? forged = items.findItem((byte)BAG_TYPE.BT_BAG, bagIndex, pos);
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<ForgeEquipEvent>(e => (e.isSuccess, e.handle, e.item) = (ack.code == 0, m_hero.handle, forged));
    });
}

/// <summary>Adds experience to an item's affix.</summary>
public sealed class IntensifyEquipCommand(string uuid, byte bagType, int bagIndex, int pos) : ItemCommand
{
    protected override void excute() => session.sendIntensifyEquipReq(uuid, bagType, bagIndex, pos);

    protected override void registerCommand() => onAnswer<P_SC_AffixLevelUp_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<AffixLevelUpEvent>(e =>
        {
            (e.code, e.exp, e.handle) = (ack.code, ack.exp, m_hero.handle);
            (e.bagType, e.bagIndex, e.pos) = (bagType, bagIndex, pos);
        });
    });
}

/// <summary>Passes the affix experience of the material on to the target.</summary>
public sealed class InheritEquipCommand(
    string materialUuid, byte materialBagType, int materialBagIndex, int materialPos,
    string targetUuid, byte targetBagType, int targetBagIndex, int targetPos) : ItemCommand
{
    protected override void excute() => session.sendInheritEquipReq(
        materialUuid, materialBagType, materialBagIndex, materialPos, targetUuid, targetBagType, targetBagIndex, targetPos);

    protected override void registerCommand() => onAnswer<P_SC_AffixInherit_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<AffixInheritEvent>(e => (e.code, e.handle) = (ack.code, m_hero.handle));
    });
}

/// <summary>Raises the value of a preset attribute.</summary>
public sealed class ImproveAttrCommand(string uuid, byte bagType, int bagIndex, int pos, int attrIndex) : ItemCommand
{
    protected override void excute() => session.sendImproveAttrReq(uuid, bagType, bagIndex, pos, attrIndex);

    protected override void registerCommand() => onAnswer<P_SC_ReplacePresetAttr_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<ImproveAttrEvent>(e =>
        {
            (e.result, e.handle, e.newAttr) = (ack.code == 0, m_hero.handle, ack.attr);
            (e.bagType, e.bagIndex, e.pos) = (bagType, bagIndex, pos);
        });
    });
}

/// <summary>Makes a cursed item wearable.</summary>
public sealed class PurifyEquipCommand(string uuid, byte bagType, int bagIndex, int pos) : ItemCommand
{
    protected override void excute() => session.sendPurifyEquipReq(uuid, bagType, bagIndex, pos);

    protected override void registerCommand() => onAnswer<P_SC_EquipPurification_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<PurifyEquipEvent>(e => (e.code, e.bagType, e.bagIndex, e.pos) = (ack.code, bagType, bagIndex, pos));
    });
}
