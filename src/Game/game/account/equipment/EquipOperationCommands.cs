using brav.vrk.battle.logic.equip.e;

namespace brav.vrk.item.command;

/// <summary>Forges a drawing into a free bag position.</summary>
public sealed class ForgeEquipCommand(uint drawingID) : ItemCommand
{
    private (int bagIndex, int pos)? m_place;

    protected override void excute()
    {
        // Chosen now, because the place that was free when the player pressed may be taken; but only once, as a repeated request
        // has to be the same.
        m_place ??= m_hero.asHero().bag.getSparePos(out var bagIndex, out var pos) ? (bagIndex, pos) : (ItemPlaces.NOWHERE, ItemPlaces.NOWHERE);
        session.ForgeEquipReq(drawingID, m_place.Value.bagIndex, m_place.Value.pos);
    }

    protected override void registerCommand() => onAnswer<P_SC_ForgeEquip_Ack>(ack =>
    {
        // Looked up first: the next command clears the updates.
        Item? forged = m_place is var (bagIndex, pos) ? items.findItem((byte)BAG_TYPE.BT_BAG, bagIndex, pos) : null;
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<ForgeEquipEvent>(e => (e.isSuccess, e.handle, e.item) = (ack.code == 0, m_hero.handle, forged));
    });
}

/// <summary>Adds experience to an item's affix.</summary>
public sealed class IntensifyEquipCommand(ChosenItem equip) : ItemCommand(equip)
{
    protected override void excute() => session.sendIntensifyEquipReq(equip.uuid, equip.bagType, equip.bagIndex, equip.pos);

    protected override void registerCommand() => onAnswer<P_SC_AffixLevelUp_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<AffixLevelUpEvent>(e =>
        {
            (e.code, e.exp, e.handle) = (ack.code, ack.exp, m_hero.handle);
            (e.item, e.bagType, e.bagIndex, e.pos) = (equip.found, equip.bagType, equip.bagIndex, equip.pos);
        });
    });
}

/// <summary>Passes the affix experience of the material on to the target.</summary>
public sealed class InheritEquipCommand(ChosenItem material, ChosenItem target) : ItemCommand(material, target)
{
    protected override void excute() => session.sendInheritEquipReq(
        material.uuid, material.bagType, material.bagIndex, material.pos,
        target.uuid, target.bagType, target.bagIndex, target.pos);

    protected override void registerCommand() => onAnswer<P_SC_AffixInherit_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<AffixInheritEvent>(e => (e.code, e.handle) = (ack.code, m_hero.handle));
    });
}

/// <summary>Raises the value of a preset attribute.</summary>
public sealed class ImproveAttrCommand(ChosenItem equip, int attrIndex) : ItemCommand(equip)
{
    protected override void excute() => session.sendImproveAttrReq(equip.uuid, equip.bagType, equip.bagIndex, equip.pos, attrIndex);

    protected override void registerCommand() => onAnswer<P_SC_ReplacePresetAttr_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<ImproveAttrEvent>(e =>
        {
            (e.result, e.handle, e.newAttr) = (ack.code == 0, m_hero.handle, ack.attr);
            (e.bagType, e.bagIndex, e.pos) = (equip.bagType, equip.bagIndex, equip.pos);
        });
    });
}

/// <summary>Makes a cursed item wearable.</summary>
public sealed class PurifyEquipCommand(ChosenItem equip) : ItemCommand(equip)
{
    protected override void excute() => session.sendPurifyEquipReq(equip.uuid, equip.bagType, equip.bagIndex, equip.pos);

    protected override void registerCommand() => onAnswer<P_SC_EquipPurification_Ack>(ack =>
    {
        onResult(ack.code, ack.itemVersion);
        EventModule.raise<PurifyEquipEvent>(e =>
            (e.code, e.bagType, e.bagIndex, e.pos) = (ack.code, equip.bagType, equip.bagIndex, equip.pos));
    });
}
