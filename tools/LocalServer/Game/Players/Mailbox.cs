using System.Globalization;
using brav;
using brav.vrk.item;
using static ProtoC.REWARD_TYPE;

namespace LocalServer.Game;

/// <summary>A user's mails, shared by all its characters. The character that claims a mail gets its rewards.</summary>
public sealed partial class Mailbox(Player player)
{
    private const int Lifetime = 30 * time.SECS_PER_DAY;

    /// <summary>The client's mail screen shows no more.</summary>
    private const int StacksPerMail = 6;

    /// <summary>The reward types that have a dedicated field in a mail.</summary>
    private static readonly OrderedDictionary<REWARD_TYPE, AmountOf> Amounts = new()
    {
        [RT_GCASH] = mail => ref mail.gcash,
        [RT_MCASH] = mail => ref mail.mcash,
        [RT_MAGICGAS] = mail => ref mail.magicGas,
        [RT_MOKUAIEXP] = mail => ref mail.mokuaiExp,
        [RT_RCASH] = mail => ref mail.rcash,
        [RT_TOKEN] = mail => ref mail.tcash,
        [RT_GUILDGCASH] = mail => ref mail.guildGcash,
        [RT_PERSONCONTRIBUTION] = mail => ref mail.contribution,
        [RT_VCASH] = mail => ref mail.vcash,
    };

    private delegate ref int AmountOf(MultilingualMailData mail);

    public IEnumerable<MultilingualMailData> All => Box.letters.Select(letter => letter.mail);

    private StoredMails Box => player.User.Section<StoredMails>();

    /// <summary>Sends a mail with the text of a <see cref="MailInfo"/> row and one draw of each reward group.</summary>
    public void Send(uint mailInfoID, params IEnumerable<uint> rewardGroupIDs) =>
        Send(new MultilingualMailData { mailInfoID = mailInfoID }, rewardGroupIDs);

    /// <param name="text">Replaces {0} in the row's content.</param>
    public void SendWithText(uint mailInfoID, string text, params IEnumerable<uint> rewardGroupIDs) =>
        Send(new MultilingualMailData { type = MultilingualMailData.TYPE_WITH_TEXT, mailInfoID = mailInfoID, mailInfoExt = text }, rewardGroupIDs);

    /// <summary>Sends items in as many mails as it takes to show them all.</summary>
    /// <param name="deadLine">0 for the usual time.</param>
    public void SendItems(uint mailInfoID, List<Item> items, int deadLine = 0)
    {
        foreach (var stacks in ItemStacks.arrange(items).Chunk(StacksPerMail))
            Send(new MultilingualMailData { mailInfoID = mailInfoID, items = [.. stacks], deadLine = deadLine });
    }

    /// <summary>Delivers a product's rewards in a mail that never expires. The client takes it by itself in the camp.</summary>
    public void SendPurchase(PayInfo product, int extraDiamonds = 0)
    {
        var mail = new MultilingualMailData { type = MultilingualMailData.TYPE_RECHARGE, mcash = extraDiamonds, deadLine = MultilingualMailData.NO_DEADLINE };
        mail.textContents.Add(new MailTextContent { title = product.productID });
        Send(mail, product.rewards);
    }

    /// <summary>Sends a mail with its own attachments, plus one draw of each reward group.</summary>
    public void Send(MultilingualMailData mail, params IEnumerable<uint> rewardGroupIDs) =>
        Send(mail, rewardGroupIDs.SelectMany(player.Game.Random.DrawRewards));

    public void Send(MultilingualMailData mail, IEnumerable<DrawnReward> rewards)
    {
        var letter = new Letter { mail = mail };
        mail.id = (++Box.lastID).ToString(CultureInfo.InvariantCulture);
        mail.time = player.Now;
        if (mail.deadLine == 0)
            mail.deadLine = player.Now + Lifetime;
        foreach (var reward in rewards)
            Attach(letter, reward);
        Box.letters.Add(letter);

        // Only sent if a character is selected; otherwise the mailbox load would deliver the mail a second time.
        player.User.Connection?.Player?.Send(new P_SC_UpdateMail_Ntf { mailList = [mail] });
    }

    /// <summary>
    /// Lets mails that were sent before the world's first season count from now on. The machine's date was wrong then, so they
    /// would have expired.
    /// </summary>
    public void Redate()
    {
        var start = player.Game.Section<SeasonCalendar>().firstStart;
        if (player.Now < start)
            return;
        foreach (var mail in All.Where(mail => mail.time < start && !mail.isTake && !mail.isEverlasting))
            (mail.time, mail.deadLine) = (player.Now, player.Now + Lifetime);
    }

    public void Read(string id) => Find(id).mail.isRead = true;

    /// <summary>
    /// Grants a mail's rewards, once. What the hero can't carry comes back in another mail. Refuses the request if the mail has
    /// expired, or if that other mail would hold just the same.
    /// </summary>
    public void Take(string id)
    {
        var letter = Find(id);
        var mail = letter.mail;
        if (mail.isTake)
            return;
        Refusal.If(mail.deadLine < player.Now);
        List<DrawnReward> others =
        [
            .. Amounts.Select(amount => DrawnReward.Of(new RewardBagItem { type = (int)amount.Key }, amount.Value(mail))).Where(reward => reward.count > 0),
            .. letter.unlisted,
        ];

        // The client claims all purchases in one request, so none may hold up the others.
        if (mail.type != MultilingualMailData.TYPE_RECHARGE && others.Count == 0)
            player.Inventory.NeedRoomForAny(mail.items);
        mail.isTake = mail.isRead = true;
        player.Rewards.Give(mail.items, mail.deadLine);
        player.Rewards.Grant(others);
    }

    /// <summary>Refuses the request if the mail's rewards can still be taken.</summary>
    public void Delete(string id)
    {
        var letter = Find(id);
        Refusal.Unless(letter.mail.isTake || letter.mail.deadLine <= player.Now);
        Box.letters.Remove(letter);
    }

    private Letter Find(string id) => Box.letters.Find(letter => letter.mail.id == id) ?? throw new Refusal();

    private void Attach(Letter letter, DrawnReward reward)
    {
        if (Amounts.TryGetValue((REWARD_TYPE)reward.entry.type, out var amountOf))
            amountOf(letter.mail) += reward.count;
        else if (player.Rewards.CreateItems(reward.entry, reward.count) is { Count: > 0 } items)
            letter.mail.items.AddRange(items);
        else
            letter.unlisted.Add(reward);
    }

    [Record]
    internal sealed partial class StoredMails
    {
        public int lastID;
        public List<Letter> letters = [];
    }

    [Record]
    internal sealed partial class Letter
    {
        public MultilingualMailData mail;
        public List<DrawnReward> unlisted = []; // kinds that the client's mail has no field for, such as a season card
    }
}
