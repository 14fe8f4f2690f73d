using System.Text.Json.Nodes;

namespace brav.vrk.battle.logic.team;

/// <summary>Converts a hero who has died on a floor to JSON, and that JSON to a corpse which other players can loot.</summary>
public static class CorpseControl
{
    /// <summary>Lists the hero's name, worn equipment and unbound bag items.</summary>
    public static string heroToCorpse(BattleUnit hero)
    {
        var equips = new JsonArray();
        for (var slot = 0; slot < hero.equip.equips.Count; slot++)
            if (hero.equip.equips[slot] is { } worn)
                equips.Add(toEntry(slot, worn));

        var bags = new JsonArray();
        foreach (Item item in hero.asHero().bag.items)
            if (!item.isBind)
                bags.Add(toEntry(bags.Count, item));

        string name = hero.asHero().charDetailData.nickname;
        return new JsonObject { ["name"] = name, ["equips"] = equips, ["bags"] = bags }.ToJsonString();
    }

    /// <summary>
    /// The text comes from another player, whose client may have been modified. Leaves out items that can't exist; if the text is
    /// malformed, the corpse keeps what was read up to the error.
    /// </summary>
    public static void corpseToHero(BattleUnit corpseUnit, string info)
    {
        BattleUnit.BODY.Corpse corpse = corpseUnit.asCorpse();
        corpse.items.Clear();
        corpse.nickname = "";
        try
        {
            JsonNode? record = JsonNode.Parse(info);
            foreach (JsonNode? entry in record?["equips"]?.AsArray() ?? [])
                wear(corpseUnit.equip, entry?["index"]?.GetValue<int>() ?? -1, readItem(entry));
            foreach (JsonNode? entry in record?["bags"]?.AsArray() ?? [])
                if (readItem(entry) is { } item)
                    corpse.items.Add(item);
            corpse.nickname = record?["name"]?.GetValue<string>() ?? "";
        }
        catch (Exception failure)
        {
            debuger.error("unreadable corpse: {0}", failure.Message);
        }
    }

    private static JsonNode toEntry(int index, Item item) => new JsonObject { ["index"] = index, ["item"] = item.convertToJsonEx() };

    private static Item? readItem(JsonNode? entry) =>
        entry?["item"] is JsonObject json && JsonUtils.loadObject<Item>(json) is var item && item.isSound() ? item : null;

    private static void wear(EquipControl equip, int slot, Item? item)
    {
        if (!EquipControl.fitsSlot((EQUIP_SLOT_TYPE)slot, item))
            return;
        equip.setItem((EQUIP_SLOT_TYPE)slot, item);
        equip.setSlotValid((EQUIP_SLOT_TYPE)slot, isValid: true);
    }
}
