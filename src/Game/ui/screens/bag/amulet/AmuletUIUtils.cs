using System.Text;
using brav.audio;
using brav.vrk.amulet;
using brav.vrk.amulet.e;
using brav.vrk.item;
using Engine.Graphics;

namespace game.ui.uidata.bag;

/// <summary>The texts and requests that the amulet tab and its panels share.</summary>
public static class AmuletUIUtils
{
    public static readonly Color disableColor = new(0.5f, 0.5f, 0.5f, 1);

    public static AmuletControl? amulets => LocalPlayer.account?.amuletControl;

    public static byte getLevel(Item item) => item.isType(ITEM_TYPE.IT_CHIP) ? item.body.chip.level : item.body.amulet.level;

    public static uint getAffixID(Item item) =>
        (uint)(item.isType(ITEM_TYPE.IT_CHIP) ? item.body.chip.attrAffixID : item.body.amulet.attrAffixID);

    public static string getSimpleName(Item? item) =>
        item == null ? "" : AmuletAffixSimpleNameInfoReader.getInstance().getSimpleNameByAffixID(getAffixID(item));

    /// <summary>Returns the item's name after that of its affix, if it has one.</summary>
    public static string getFullName(Item item, string separator = " ") =>
        (ItemUIUtils.getAffixName(getAffixID(item)) is { } affix ? affix + separator : "") + item.getInfo().name;

    public static int getValue(SubItemAttr attr) => BagUIUtils.getAttributeValue((VALUE_TYPE)attr.valueType, attr.value);

    public static string getAbilityText(LinkLevelDetail? detail)
    {
        var builder = new StringBuilder();
        if (detail != null)
            BagUIUtils.getDescString(detail.abilityID, appendLine: false, builder);
        return builder.ToString();
    }

    public static void playSound(string name) => UISfxModule.getInstance().playByName(name);

    /// <summary>Queues a request and blocks the bag screen until it has ended.</summary>
    public static void request(Command command)
    {
        EventModule.raise<SendLockEvent>(e => e.isLock = true);
        Requests.send(command);
    }

    public static void openPanel(BagUIData.AmuletBagUIDetail.DoubleClickType type, Item? item) =>
        EventModule.raise<OpenAmuletReplaceUIEvent>(e => (e.type, e.item) = (type, item));

    public static ChosenItem choose(Item item) => new(item, BAG_TYPE.BT_AMULET, BAG_TYPE.BT_CHIP);

    /// <summary>Returns the item that is being dragged, and ends the drag.</summary>
    public static Item? takeDragItem()
    {
        var item = amulets?.dragItem;
        amulets?.dragItem = null;
        return item;
    }

    /// <param name="chooseTarget">Runs when the move is sent, because an earlier one may have taken a free place.</param>
    public static void moveAmulet(Item amulet, Func<int> chooseTarget)
    {
        playSound("changeEquip");
        ChosenItem chosen = new(amulet, BAG_TYPE.BT_AMULET);
        MoveItemCommandUtils.send(chosen, hero => MoveItemCommandUtils.amuletMove(hero, chosen.pos, chooseTarget()));
    }

    /// <summary>
    /// Puts a chip into a slot. One that is there goes to the bag first, in the same batch, so that the order is certain.
    /// </summary>
    /// <param name="chooseSlot">Runs when the move is sent, like that of <see cref="moveAmulet"/>.</param>
    public static void wearChip(AmuletControl owned, Item chip, Func<int> chooseSlot)
    {
        playSound("putGem");
        ChosenItem chosen = new(chip, BAG_TYPE.BT_CHIP);
        MoveItemCommandUtils.send(chosen, hero =>
        {
            var slot = chooseSlot();
            if (owned.getChip(slot) is { } worn)
                MoveItemCommandUtils.chipMove(hero, slot, owned.slotPosToItemPos(owned.getEmptySlotPos(worn)));
            MoveItemCommandUtils.chipMove(hero, chosen.pos, slot);
        });
    }
}
