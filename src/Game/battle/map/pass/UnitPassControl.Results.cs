/*
 * Turns what a hero has achieved into messages for the server. The store method is the entry
 * point: it reports killed bosses first, then either the activity result alone or, for other
 * battles, a guild battle score and the message for a recorded pass. It only reads the pass state,
 * which setPass, setKillBoss and passFloorSubItem must have filled before. Each result is built as
 * a typed record, which append packs into a pooled message.
 */
using System.Diagnostics.CodeAnalysis;

public static partial class ProtoC
{
    // The messages that tell the server what the hero has achieved on the floor.
    public partial class UnitPassControl
    {
        [RowOf<GuildBattleInfo>] private const uint GUILD_BATTLE_ROW = 1;

        private int userID => getOwner().getPlayerID();

        /// <summary>
        /// Relies on the owner being a hero, which isEnabled requires of this control.
        /// </summary>
        private CharacterDetailData character => getOwner().asHero().charDetailData;

        private byte charIndex => (byte)character.characterID;

        private UnitGuildControl guild => getOwner().asHero().guild;

        /// <summary>Appends the hero's result messages, which come from the message pool.</summary>
        public void store(BattleUnit unit, List<Message> output)
        {
            // Sends one message per entry in the order of the kills, whether or not the floor was
            // passed.
            foreach (int boss in bossList)
                append(output, new P_CS_KillBoss_Ntf { userID = userID, charIndex = charIndex, bossID = boss });

            if ((BATTLEFIELD_TYPE)battle.battleBuildParam.type == BATTLEFIELD_TYPE.BFT_ACTIVITYINSTANCE)
            {
                // An activity reports its result even without a pass, and returns here so that no
                // other result follows.
                append(output, getActivityResult(unit));
                return;
            }
            // Doesn't return, so a pass message can still follow the score.
            if (battle.floor.isGuildBattle() && battle.floor.currentFloor == GlobalConfigReader.getInstance().guild_battle_summary_floor)
                append(output, getGuildBattleResult(unit));
            // A checkpoint is enough: passFloorSubItem sets passFrame too, so this doesn't require
            // isPassed.
            if (passFrame >= 1)
                storePass(output);
        }

        private void storePass(List<Message> output)
        {
            // Goes by the type recorded with the pass, not the battle's current one. A type
            // without a case sends nothing, and neither does a team raid outside validate mode or
            // without a guild team.
            switch ((BATTLEFIELD_TYPE)type)
            {
                case BATTLEFIELD_TYPE.BFT_HUNT:
                    append(output, getHuntResult());
                    break;
                case BATTLEFIELD_TYPE.BFT_CHALLENGE:
                    append(output, getChallengeResult());
                    break;
                case BATTLEFIELD_TYPE.BFT_TEAMRAID when battle.frame.isValidateMode() && battle.floorPassControl.guildTeam:
                    append(output, getRaidResult());
                    break;
            }
        }

        private P_CS_HuntingPass_Ntf getHuntResult() => new()
        {
            userID = userID,
            charIndex = charIndex,
            instanceID = (int)battle.floor.raidID,
            isGuild = battle.floorPassControl.containGuildMember(userID),
        };

        /// <summary>A hero who hasn't passed takes the last place.</summary>
        private P_CS_PassActivityInstance_Ntf getActivityResult(BattleUnit unit)
        {
            ActivityBattleScoreControl scores = battle.activityBattleScoreBattleControl;
            return new()
            {
                userID = userID,
                passActivityData = new()
                {
                    activityID = (ushort)battle.battleBuildParam.body.activity.activityID,
                    rank = passFrame > 0 ? scores.getRank(unit.handle) : scores.getCount(),
                },
            };
        }

        private P_CS_GuildBattleResult_Ntf getGuildBattleResult(BattleUnit unit) => new()
        {
            userID = userID,
            nickname = character.nickname,
            guildName = guild.name,
            realName = guild.realName,
            world = character.worldID,
            score = getGuildBattleScore(unit.asHero()),
        };

        [SuppressMessage("Determinism", "DET001", Justification = "A single product rounds alike everywhere and is only reported.")]
        private int getGuildBattleScore(BattleUnit.BODY.Hero hero)
        {
            var reader = GuildBattleInfoReader.getInstance();
            // The score can't be computed without this row, as info is used unchecked below.
            GuildBattleInfo info = reader.getItem(GUILD_BATTLE_ROW)!;
            // Adds the two frame counts and multiplies before dividing, so that only the final
            // result loses its fraction. With a delta of 33 and 100 + 61 frames, 5313 / 1000 gives
            // 5.
            uint seconds = (uint)battle.frame.m_frameDelta * (hero.guildBattleFrame + hero.battleDataControl.lastPlayedFrame) / 1000;
            // The cast cuts off the fraction instead of rounding. A hero without the item scores
            // 0.
            return (int)(info.perItemPoint * hero.bag.getItemSum(info.itemID) * reader.getPowByTime(seconds));
        }

        /// <summary>
        /// The challenge values were captured by passFloorSubItem at the last checkpoint, so
        /// useTime doesn't grow until the message is built. Name, card and world are read now.
        /// </summary>
        private P_CS_PassEndless_Ntf getChallengeResult() => new()
        {
            userID = userID,
            charIndex = charIndex,
            nickname = character.nickname,
            useTime = body.challenge.useTime,
            weaponType = body.challenge.weaponType,
            card = character.card,
            weaponRankType = body.challenge.weaponRankType,
            world = character.worldID,
            endlessdata = body.challenge.endlessdata,
        };

        private P_CS_InstanceResult_Ntf getRaidResult() => new()
        {
            data = new RaidRankData
            {
                guildName = guild.name,
                guildRealName = guild.realName,
                guildIcon = guild.guildIcon,
                raidID = battle.floor.currentFloor,
                usedTime = (int)battle.floorPassControl.getPassedSeconds(),
                world = character.worldID,
                userList = battle.floorPassControl.getPassUserData(),
            },
        };

        private static void append<T>(List<Message> output, T record) where T : Packable
        {
            // The ID follows from the compile-time type T, so pass the record as its concrete
            // type. A variable of a base type would select another ID.
            Message message = ClassObjectPool<Message>.getInstance().get().ID(MessageID<T>.value);
            record.dump(message);
            output.Add(message);
        }
    }
}
