/*
 * Turns the hero's state into a list of gain messages, opened by one with the totals and closed by
 * one with the byte count. The hero is compared with putInfo, its record from entry, and items,
 * equipped skills and increaseData are sent only where they differ. Whatever reads worn equipment
 * has to run before storeUnitBattleData, which strips the hero, so the gains can't be collected a
 * second time.
 */
using brav.vrk.battle.logic.randomEvent;
using brav.vrk.battle.logic.validate;

public static partial class ProtoC
{
    // What a hero takes out of a battle: the difference to the character that was put in.
    public partial class BattleUnit
    {
        [RowOf<GuildBattleInfo>] private const uint GUILD_BATTLE_ROW = 1;

        /// <summary>What a record file adds to each message.</summary>
        private const int RECORD_OVERHEAD = 13;

        /// <summary>Appends the gain messages. The hero loses its equipment and buffs in the course of it.</summary>
        public void storeBattleGain(List<Message> output)
        {
            var (hero, entry) = (asHero(), asHero().putInfo);
            addMessage(output, CB_BATTLEGAINSSTART_NTF, getGainTotals());
            if (!m_battle.floor.isLobby())
                storeItemChanges(output);
            if (!skill.compareEquipedSkills(entry.skills))
                addMessage(output, CB_SAVEEQUIPEDSKILL_NTF, new P_CB_SaveEquipedSkill_Ntf { skills = skill.equipedSlots });

            // Storing the state takes off the equipment. Comparing items after this point would
            // report each worn piece as an emptied slot.
            var state = new UnitBattleData();
            storeUnitBattleData(state);
            addMessage(output, CB_UNITBATTLEDATA_NTF, state);

            var points = hero.charDetailData.increaseData;
            if (!IncreaseData.compare(points, entry.charDetailData.increaseData))
                addMessage(output, CB_SAVEINCREASEDATA_NTF, new P_CB_SaveIncreaseData_Ntf { increaseData = points });
            // The weights belong to the battle and not to a hero, so only the hero of the battle's
            // creator reports them.
            if (getPlayerID() == m_battle.battleBuildParam.createrData.playerID)
                addMessage(output, CB_UNITWEIGHTINFO_NTF, getEventWeights());

            // The sum starts with the end message itself, whose body is one uint, because it isn't
            // in the list yet. Two messages with sizes of 100 and 50 then add 113 and 63.
            var size = Types.NETWORK_MSG_HEADER + sizeof(uint) + RECORD_OVERHEAD;
            foreach (var message in output)
                size += message.getSize() + RECORD_OVERHEAD;
            addMessage(output, CB_BATTLEGAINSEND_REQ, new P_CB_BattleGainsEnd_Req { size = (uint)size });
        }

        /// <summary>Appends the report of the items that the hero has earned, and clears that tally.</summary>
        public void uploaidngGain(List<Message> output) => addMessage(output, CS_BATTLEGAINREPORT_NTF, new P_CS_BattleGainReport_Ntf
        {
            battleID = m_battle.id,
            itemCountDataList = asHero().bag.getEarningsList(),
            userID = getPlayerID(),
        });

        private static void addMessage(List<Message> output, ushort id, Packable record)
        {
            // The record is written into the pooled message at once, so live objects such as
            // equipedSlots can be passed without a copy.
            var message = ClassObjectPool<Message>.getInstance().get().ID(id);
            record.dump(message);
            output.Add(message);
        }

        private P_CB_BattleGainsStart_Ntf getGainTotals()
        {
            var hero = asHero();
            var totals = new P_CB_BattleGainsStart_Ntf
            {
                frameNum = m_battle.frame.currentFrame,
                exp = (uint)attribute.exp,
                level = attribute.level,
                useDebugCommand = hero.useDebugCommand,
                leaveReason = hero.leaveReason,
                bopiCount = hero.bopi.times,
            };
            // Three items at 10 points each give 30. Without the table row, the points stay 0.
            if (GuildBattleInfoReader.getInstance().getItem(GUILD_BATTLE_ROW) is { } guildBattle)
                totals.guildBattlePoint = hero.bag.getItemSum(guildBattle.itemID) * (int)guildBattle.perItemPoint;
            if (m_battle.frame.getFrameMode() != FrameSynchr.FRAME_MODE.FM_REPLAY)
            {
                // Differences to the values at entry, so they are negative if the hero spent more
                // than it gained. In a replay they stay 0.
                totals.gcash = hero.charDetailData.gcash - hero.putInfo.charDetailData.gcash;
                totals.mcash = hero.charDetailData.mcash - hero.putInfo.charDetailData.mcash;
            }

            // The warning is built before the cap, so it shows the full amount. The cap removes
            // only a gain: 500 becomes 0, but a loss of -200 stays.
            if (m_battle.frame.isValidateMode() && m_battle.validate.goldCheat)
            {
                var warning = $"[{m_battle.id}] glod cheat player:{getPlayerID()},frame:{totals.frameNum} gold:{totals.gcash}";
                ValidateModule.getInstance().addLog(VALIDATE_LOG_TYPE.VLT_WARNING, warning);
                totals.gcash = Math.Min(totals.gcash, 0);
            }
            return totals;
        }

        private P_CB_UnitWeightInfo_Ntf getEventWeights()
        {
            var weights = m_battle.getControl<RandomEventControl>()!.weightControl;
            return new P_CB_UnitWeightInfo_Ntf
            {
                globalWeightChangeIndex = (int)weights.globalWeightChangeIndex,
                newbieWeightChangeIndex = (int)weights.newbieWeightChangeIndex,
                openingWeightChangeIndex = (int)weights.openingWeightChangeIndex,
            };
        }
    }
}
