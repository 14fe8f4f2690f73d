/*
 * Keeps the user's collection of unlocked entries as bits in a list of words, together with the
 * experience they earned. Unlock checks the entry, sets its bit, adds its experience, and then
 * sends the change, the action and the answer in that order. AddHandBook passes the experience on
 * to a hero who joins.
 */
using brav.vrk.handbook;

namespace LocalServer.Game.Conversations;

/// <summary>The collection that all characters of a user share.</summary>
[Conversation]
public static class HandBookConversation
{
    public static P_SC_GetHandBookData_Ack GetHandBookData(Player player, P_CS_GetHandBookData_Req _)
    {
        var book = player.User.Section<HandBook>();
        return new() { datas = book.words, exp = book.exp };
    }

    /// <summary>The client takes the change only before the answer.</summary>
    public static void Unlock(Player player, P_CS_UnLockHandBook_Req request)
    {
        var book = player.User.Section<HandBook>();
        var entry = HandBookInfoReader.getInstance().getItem(request.handbookID) ?? throw new Refusal();
        // Refusing an unlocked entry keeps its experience from being earned twice.
        Refusal.If(HandBookControl.isUnlocked(book.words, entry.id));
        Refusal.Unless(player.User.Meets(entry.conditions) && Presents(player, entry, request));

        var index = HandBookControl.getWordIndex(entry.id);
        // Combining with the old word keeps the other entries' bits: 0100 with the bit 0010
        // becomes 0110. A word the list doesn't hold yet counts as 0.
        HandBookControl.setWord(book.words, index, book.words.ElementAtOrDefault(index) | HandBookControl.getBit(entry.id));
        book.exp += entry.exp;
        // Sends the changed word alone, but the total experience.
        player.Send(new P_SC_HandBookDataChange_Ntf { data = book.words[index], exp = book.exp });
        player.Act(ActionType.AT_UNLOCK_HANDBOOK,
            new ProtoC.Action.BODY.ServerUpdateUnitHandBook { unlockHandBookID = entry.id, addExp = entry.exp });
        player.Send(new P_SC_UnLockHandBook_Ack());
    }

    public static void AddHandBook(HeroJoining joining) => joining.Hero.handbookExp = joining.Player.User.Section<HandBook>().exp;

    /// <summary>
    /// An item entry needs that item at the bag position named in the request, where it is looked
    /// up but not used up. A fashion entry needs the piece to be owned for good, so one with a time
    /// limit doesn't count.
    /// </summary>
    private static bool Presents(Player player, HandBookInfo entry, P_CS_UnLockHandBook_Req request) => entry.isItem()
        ? player.Inventory.Find(new Slot(request.bagType, request.bagIndex, request.bagPos))?.id == entry.getItemID()
        : FashionConversation.OwnedBy(player).Exists(owned => owned.id == entry.getFashionID() && owned.time == FashionData.FOREVER);
}

[Record]
public sealed partial class HandBook
{
    public List<long> words = []; // one bit for each entry
    public uint exp;
}
