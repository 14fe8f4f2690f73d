/*
 * Renames a character in camp: the card is looked up first, then the nickname is checked and set,
 * and only after that is the card consumed and the hero told through an action, so a refused name
 * doesn't cost the card.
 */
namespace LocalServer.Game.Conversations;

/// <summary>Renames a character for a rename card.</summary>
[Conversation]
public static class RenameConversation
{
    private const int NoCard = 1;
    private const int NameTaken = 2;

    public static P_SC_Rename_Ack Rename(Player player, P_CS_Rename_Req request)
    {
        var inventory = player.InventoryInCamp();
        var card = inventory.In(BAG_TYPE.BT_BAG).Find(item => item.isType(ITEM_TYPE.IT_RENAMECARD)) ?? throw new Refusal(NoCard);
        string nickname = request.nickname;
        Refusal.Unless(CharacterConversation.IsValidNickname(nickname), NameTaken);
        Refusal.Unless(player.TrySetNickname(nickname), NameTaken);
        inventory.Consume(card.id, 1);
        player.Act(ActionType.AT_RENAME, new ProtoC.Action.BODY.ServerReName { name = nickname });
        return new();
    }
}
