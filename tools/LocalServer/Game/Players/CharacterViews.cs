/*
 * Builds the records about a character from the player's stored state, on each call anew.
 * ToSummary gives a short view, with the worn items reduced to IDs by WornItemID. ToDetail gives a
 * fuller one, which ToHero embeds in the battle unit together with the bags, equipment and
 * progress.
 */
namespace LocalServer.Game;

/// <summary>The records that describe a character to the client.</summary>
public static class CharacterViews
{
    /// <summary>The summary that the character screen shows.</summary>
    public static CharacterData ToSummary(this Player player) => new()
    {
        characterID = (ulong)player.Index,
        nickname = player.Nickname,
        level = (ushort)player.Detail.level,
        preData = player.Detail.preData,
        equipData = new EquipData
        {
            head = player.WornItemID(EQUIP_SLOT_TYPE.EST_HEAD),
            body = player.WornItemID(EQUIP_SLOT_TYPE.EST_CLOTHES),
            mainWeapon = player.WornItemID(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON),
            secondWeapon = player.WornItemID(EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON),
        },
        fashionData = player.Progress.fashions,
        maxFloorData = player.Progress.maxFloorData,
    };

    /// <summary>A copy of <see cref="Player.Detail"/> that includes the user's diamonds, and tells a champion from its own character.</summary>
    public static CharacterDetailData ToDetail(this Player player)
    {
        // Cloned because the next line overwrites fields: writing to player.Detail itself would
        // put the wallet's balance into the stored record.
        var detail = ProtoTypeClone(player.Detail);
        (detail.characterID, detail.mcash) = ((ulong)player.Index, player.Wallet[CHARACTER_CASH_TYPE.CCT_MCASH]);
        return detail;
    }

    /// <summary>Builds the hero for a battle. Features add their data on <see cref="HeroJoining"/>.</summary>
    public static PutUnit ToHero(this Player player)
    {
        var inventory = player.Inventory;
        // Caps amulets and chips at AmuletBags.MaxCarried each, while the other bags go in whole.
        var amuletBags = new AmuletBags(inventory);
        var hero = new PutUnit
        {
            level = (ushort)player.Detail.level,
            exp = player.Detail.exp,
            bagList = inventory.In(BAG_TYPE.BT_BAGLIST),
            bag = inventory.In(BAG_TYPE.BT_BAG),
            equips = inventory.In(BAG_TYPE.BT_EQUIP),
            amulets = amuletBags.Carried(BAG_TYPE.BT_AMULET),
            chips = amuletBags.Carried(BAG_TYPE.BT_CHIP),
            skills = player.Progress.skills,
            fashionData = player.Progress.fashions,
            maxFloorData = player.Progress.maxFloorData,
            bopiCount = player.Progress.bopiCount,
            charDetailData = player.ToDetail(),
            currentTreeIndex = -1,
            battleData = new TinyBinary { m_buff = [] },
            world = GameServer.WorldID,
            characterMaxLevel = (uint)WorldLimits.MaxLevel,
            maxDifficult = WorldLimits.MaxDifficulty,
        };
        // Raised last, so that handlers find the hero's own fields filled in and can add to them
        // before it is returned.
        player.Game.Raise(new HeroJoining(player, hero));
        return hero;
    }

    /// <summary>
    /// Gives 0 for an empty slot and also for a worn item that isn't bound, so the summary shows
    /// both alike.
    /// </summary>
    private static int WornItemID(this Player player, EQUIP_SLOT_TYPE slot) =>
        player.Inventory.Find(Slot.Worn(slot)) is { isBind: true } item ? (int)item.id : 0;
}
