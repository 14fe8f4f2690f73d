/*
 * Passes the client's mail requests on to the player's mailbox, which holds the mails and does the
 * work. It also sends a welcome mail with gold when a user's first character is created.
 */
namespace LocalServer.Game.Conversations;

/// <summary>Loading, reading, taking and deleting mails. Features send them through <see cref="Player.Mailbox"/>.</summary>
[Conversation]
public static class MailConversation
{
    private const uint WelcomeMail = 3;
    private const int WelcomeGold = 200;

    public static void GetMailList(Player player, P_CS_GetMailList_Req _)
    {
        // Comes before the mails are copied into the list, so that the list shows the new dates.
        player.Mailbox.Redate();
        List<MultilingualMailData> mails = [.. player.Mailbox.All];
        player.Send(new P_SC_GetMailList_Ack { count = mails.Count });
        player.User.SendInBatches(mails, batch => new P_SC_MailList_Ntf { mailList = batch });
    }

    public static P_SC_ReadMail_Ack Read(Player player, P_CS_ReadMail_Req request)
    {
        player.Mailbox.Read(request.id);
        return new();
    }

    public static P_SC_TakeMailReward_Ack Take(Player player, P_CS_TakeMailReward_Req request)
    {
        var inventory = player.InventoryInCamp();
        request.IDList.ForEach(player.Mailbox.Take);
        // The version is read after all the mails were taken, so it covers what they added.
        return new() { itemVersion = inventory.Version };
    }

    public static P_SC_DeleteMail_Ack Delete(Player player, P_CS_DeleteMail_Req request)
    {
        request.IDList.ForEach(player.Mailbox.Delete);
        return new();
    }

    public static void Welcome(CharacterCreated created)
    {
        // The new character is already counted here, so 1 means that the user had no other.
        // Further characters get no welcome mail.
        if (created.Player.User.Characters.Count() == 1)
            created.Player.Mailbox.Send(new MultilingualMailData { mailInfoID = WelcomeMail, gcash = WelcomeGold });
    }
}
