/*
 * Offers starting weapons to a hero without a usable one and hands over the one chosen.
 * OfferWeapons fills the player's stored rack when the hero is ready, and PickWeapon looks the
 * requested ID up there, so only a weapon that was offered can be taken.
 */
namespace LocalServer.Game.Conversations;

/// <summary>A hero who enters the camp without a weapon may take one from the rack.</summary>
[Conversation]
public static class BornWeaponConversation
{
    private const int RackSize = 3;

    public static void OfferWeapons(HeroReady ready)
    {
        var player = ready.Seat.Player;
        var rack = player.Section<WeaponRack>();
        // Emptied before the checks, so that an old offer ends when the hero enters another battle
        // or has found a weapon.
        rack.weapons.Clear();
        if (ready.Seat.Host.Type != BATTLEFIELD_TYPE.BFT_LOBBY || HasWeapon(player.Inventory))
            return;

        // Weapons are created one at a time, from the lowest level and quality up, until three
        // uncursed ones are found.
        rack.weapons.AddRange(EquipGeneraterRuleReader.getInstance().getAllItem().Values
            .Where(rule => rule.slot1.Contains((int)EQUIP_SLOT_TYPE.EST_MAIN_WEAPON))
            .OrderBy(rule => rule.level).ThenBy(rule => rule.quality)
            .Select(rule => player.Game.Items.CreateEquipment((int)rule.id))
            .Where(weapon => !weapon.IsCursed())
            .Take(RackSize));
        player.Send(new P_BC_BornEquips_Ntf { items = rack.weapons });
    }

    public static P_SC_PickItem_Ack PickWeapon(Player player, P_CS_PickItem_Req request)
    {
        var (inventory, rack) = (player.InventoryInCamp(), player.Section<WeaponRack>());
        inventory.Add(rack.weapons.Find(weapon => weapon.getUuid() == request.uuid) ?? throw new Refusal());
        // Taking one weapon ends the offer for the others.
        rack.weapons.Clear();
        return new() { itemVersion = inventory.Version };
    }

    /// <summary>
    /// Counts worn and carried weapons; a cursed one is as good as none.
    /// </summary>
    private static bool HasWeapon(Inventory inventory) => inventory.In(BAG_TYPE.BT_EQUIP).Concat(inventory.In(BAG_TYPE.BT_BAG))
        .Any(item => EquipControl.fitsSlot(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON, item) && !item.IsCursed());
}

[Record]
public sealed partial class WeaponRack
{
    public List<Item> weapons = [];
}
