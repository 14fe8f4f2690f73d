using brav.vrk.account.season;
using brav.vrk.account.season.etc;

namespace LocalServer.Game;

/// <summary>
/// A user's experience, card and claimed rewards in the current season. Each season starts from nothing, and the others are
/// kept: the machine's date may be wrong now.
/// </summary>
public sealed partial class SeasonPass
{
    private readonly Player _player;
    private readonly SeasonProgress _stored;

    public SeasonPass(Player player)
    {
        (_player, _stored, Season) = (player, player.User.Section<SeasonProgress>(), Season.Current(player.Game));
        var current = (ushort)Season.Index;
        if (_stored.season == current)
            return;
        ProtoTypeCopy(_stored, ProgressIn(_stored.season));
        ProtoTypeCopy(ProgressIn(current), _stored);
        _stored.season = current;
    }

    public Season Season { get; }

    public byte ActiveCard => SeasonCardUtils.getActiveCardLevel(_stored.card, _stored.deadline, _player.Now);

    public byte Level => Levels.getLevel(_stored.exp);

    private static SeasonLevelInfoReader Levels => SeasonLevelInfoReader.getInstance();

    public P_SC_LoadSeasonInfo_Ack Describe() => new()
    {
        seasonIndex = Season.Number,
        weekIndex = Season.Week,
        startTime = Season.Start,
        duration = Season.Days - 1, // The client adds it to the start to show the season's last day.
        card = ActiveCard,
        deadline = _stored.deadline,
        level = Level,
        exp = _stored.exp,
        awardLogs = _stored.awardLogs,
    };

    /// <summary>Adds experience, up to the highest level. The client only handles the notice while claiming a reward or buying levels.</summary>
    public void AddExperience(long amount)
    {
        _stored.exp = Math.Max(_stored.exp, (uint)Math.Min(_stored.exp + amount, Levels.getItem(Levels.maxSeasonLevel)!.exp));
        _player.Send(new P_SC_SeasonExpChange_Ntf { level = Level, exp = _stored.exp });
    }

    /// <summary>Returns the price in diamonds, counted from the start of the current level. Refuses experience beyond the top level.</summary>
    public long PriceOf(uint experience)
    {
        long price = 0;
        for (uint level = Level; experience > 0; level++)
        {
            Refusal.If(level >= Levels.maxSeasonLevel);
            var row = Levels.getItem(level)!;
            var step = Math.Min(experience, Levels.getItem(level + 1)!.exp - row.exp);
            price += (long)step * row.price;
            experience -= step;
        }
        return price;
    }

    /// <summary>Grants a card and its rewards. Refuses a card that is no better than the active one.</summary>
    public void GrantCard(byte card)
    {
        var info = SeasonCardInfoReader.getInstance().getItem(card);
        Refusal.If(info == null || card <= ActiveCard);
        (_stored.card, _stored.deadline) = (card, info.period == 0 ? 0 : _player.Now + info.period);
        CopyCardToCharacter();
        if (info.awardTable != 0)
            _player.Rewards.Grant(info.awardTable);
        _player.Send(new P_SC_SeasonCardChange_Ntf { card = card, deadline = _stored.deadline });
    }

    /// <summary>Copies the active card to the character's record, from which the hero gets it.</summary>
    public void CopyCardToCharacter() => (_player.Detail.card, _player.Detail.cardDeadline) = (ActiveCard, _stored.deadline);

    /// <summary>Grants levels' rewards. Refuses them all if a level isn't reached or its reward was claimed.</summary>
    public void TakeRewards(List<TakeSeasonRewardData> rewards) =>
        _player.Rewards.Grant(rewards.SelectMany(reward => Claim(reward.level, reward.card)));

    /// <summary>Returns what is kept of a season while another one runs.</summary>
    private SeasonProgress ProgressIn(ushort season) => _player.Game.Store.Get<SeasonProgress>($"season/{season}/{_player.ID}");

    private List<uint> Claim(byte level, byte card)
    {
        Refusal.Unless(level >= 1 && level <= Level && card >= SeasonCardUtils.NORMAL && card <= ActiveCard);
        Refusal.If(!Levels.hasRewardTable(card, level) || _stored.awardLogs.contains(level, card));
        _stored.awardLogs.record(level, card);
        return Levels.getItem(level)!.awards[card - 1].awardList;
    }

    [Record]
    internal sealed partial class SeasonProgress
    {
        public ushort season;
        public byte card = SeasonCardUtils.NORMAL;
        public int deadline;
        public uint exp;
        public List<SeasonLevelAwardLog> awardLogs = [];
    }
}
