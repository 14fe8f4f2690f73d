using brav.vrk.battle.logic.bopi.e;
using brav.vrk.battle.logic.floor;
using brav.vrk.item;

public static partial class ProtoC
{
    // Stripping the carcass of a boss for extra rewards. Each strip uses up one of the hero's times.
    public partial class BoPiControl
    {
        /// <summary>What the last strip has granted.</summary>
        private readonly ServerRewardData m_rewardData = new();

        public override void close()
        {
            times = 0;
            m_rewardData.clear();
        }

        /// <summary>Strips a carcass for the rewards of its boss.</summary>
        public void work(BattleUnit carcass) =>
            doBopi(carcass, UnitReader.getInstance().getItem(carcass.asCarcass().bossDeadInfo.bossID)?.bopiRewards);

        /// <returns>False if the hero has no times or bag space left, or has stripped this carcass as often as allowed.</returns>
        public bool doBopi(BattleUnit carcass, List<uint>? bopiRewards)
        {
            BattleUnit hero = getOwner();
            FloorControl floor = hero.getBattle().floor;
            if (bopiRewards is not { Count: > 0 } || times <= 0
                || hero.asHero().bag.getFreeCount() < GlobalConfigReader.getInstance().bopi_bag_require_count
                || DifficultyConfigInfoReader.getInstance().getItem(floor.difficulty) is not { } difficulty)
                return false;

            BoPiConfigInfo tally = getOrAddTally(carcass.asCarcass());
            if (tally.count >= difficulty.boPiTimes)
                return false;
            tally.count++;
            times--;

            m_rewardData.clear();
            foreach (uint reward in bopiRewards)
                doBoPiReward(reward, floor.currentFloor, hero, carcass, autoBind: true);
            if (hero.shouldSaveDB())
                showRewards();
            if (hero.isSelf())
            {
                BoPiSpendEvent.Instance.changeCount = 1;
                EventModule.getInstance().dispatchEvent(BoPiSpendEvent.Instance);
            }
            return true;
        }

        /// <summary>Rolls a reward group into the unit's bag. The result depends on the unit and on the strips so far only.</summary>
        public bool doBoPiReward(uint rewardID, int level, BattleUnit unit, BattleUnit deadUnit, bool autoBind)
        {
            if (RewardVel.getReceiver(unit) is not { } receiver)
                return false;
            Battle battle = receiver.getBattle();
            int luck = RewardVel.getTreasureLuck(receiver);
            battle.replaceRandomGenerator((int)deadUnit.asCarcass().getBoPiCount() + (int)receiver.handle.serial);

            List<RewardBagItem> drawn = [];
            RewardVel.roll(rewardID, level, receiver, luck, drawn);
            foreach (RewardBagItem entry in drawn)
            {
                var granted = new RewardItem();
                if (entry.doRewardToBag(receiver, autoBind, granted))
                    m_rewardData.add(granted);
            }
            battle.restoreRandomGenerator();
            return true;
        }

        private BoPiConfigInfo getOrAddTally(BattleUnit.BODY.ZongZi carcass)
        {
            if (carcass.getBoPiConfigByHandle(getOwner().handle) is not { } tally)
                carcass.heroes.Add(tally = new BoPiConfigInfo { handle = getOwner().handle });
            return tally;
        }

        private void showRewards()
        {
            UIRewardData popup = ClassObjectPool<UIRewardData>.getInstance().get();
            popup.setData(DIFFICULTY_TYPE.DT_LOBBY, m_rewardData, StringTable.getText("剥皮奖励").getText()!, refresh: false);
            GameDataCenter.getInstance().currentCharacter!.item.uiRewardDataList.Enqueue(popup);

            EventModule.getInstance().dispatchEvent(BoPiRewardEvent.Instance);
        }
    }
}
