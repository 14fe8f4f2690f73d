using brav.vrk.battle.logic.reward.etc;

public static partial class ProtoC
{
    public partial class RewardGroupLevelItem
    {
        private const int CERTAIN = 10_000;

        /// <summary>Draws one of the rated entries. Returns null if the draw falls beyond their rates.</summary>
        /// <param name="lucky">Raises every rate by so many percent.</param>
        public RewardBagRateItem? hit(Battle battle, int lucky)
        {
            int drawn = battle.randomGenerator.getNextRandomNumber(0, CERTAIN);
            var sum = 0;
            foreach (RewardBagRateItem entry in rewards)
            {
                sum += (lucky + 100) * entry.rate / 100;
                if (sum >= drawn)
                    return entry;
            }
            return null;
        }

        /// <summary>Whether one of the entries that always come up can give the item.</summary>
        public bool hasCertainItem(uint itemID) => rewards.Exists(entry => entry.rate == CERTAIN
            && entry.getEntries().Any(item => (REWARD_TYPE)item.type == REWARD_TYPE.RT_ITEM && item.body.item.itemID == itemID));
    }

    public partial class RewardBagRateItem
    {
        private List<RandomItem<RewardBagItem>>? m_weightList;

        /// <summary>Draws an entry of the bags by weight. Returns null if they have none.</summary>
        public RewardBagItem? hit(Battle battle)
        {
            m_weightList ??= [.. getEntries().Select(static entry => new RandomItem<RewardBagItem>(entry, entry.weight))];
            using var _ = Pooled.takeList(out List<RewardBagItem> drawn);
            RandomHelper.getItemsByWeight(m_weightList, count: 1, battle.randomGenerator, repeat: true, drawn);
            return drawn.Count == 0 ? null : drawn[0];
        }

        /// <summary>The entries of all bags in order; unknown bags have none.</summary>
        public IEnumerable<RewardBagItem> getEntries() =>
            items.SelectMany(static id => RewardBagReader.getInstance().getItem(id)?.items ?? []);
    }

    public partial class EtcInterval
    {
        public int random(Battle battle) => battle.randomGenerator.getNextRandomNumber(min, max);
    }
}
