using brav.vrk.account.e;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.skill.etc;
using game.ui.uidata.fashion;
using static ProtoC.BagControl.UseItemErrorCode;

public static partial class ProtoC
{
    // What happens when a hero uses an item.
    public partial class Item
    {
        /// <summary>Runs on every peer. Requests and screens are started only for the local player's hero.</summary>
        public BagControl.UseItemErrorCode use(BattleUnit owner)
        {
            if (!isKnown())
                return ErrorNoItemInfo;
            if (!checkPlayModeLimit(type, getPlayMode(owner)))
                return ErrorPlayModeLimit;

            return (ITEM_TYPE)type switch
            {
                ITEM_TYPE.IT_SKILL => useSkillItem(owner),
                ITEM_TYPE.IT_FASHION => useFashionItem(owner),
                ITEM_TYPE.IT_TREASUREMAP => useTreasureMapItem(owner),
                ITEM_TYPE.IT_GIFT => useGiftItem(owner),
                ITEM_TYPE.IT_MAGICBOTTLE => useMagicBottle(owner),
                ITEM_TYPE.IT_RENAMECARD => useRenameCard(owner),
                ITEM_TYPE.IT_AFFIXSTONE => useAffixStone(owner),
                ITEM_TYPE.IT_CURSEBOTTLE => useCurseBottle(owner),
                ITEM_TYPE.IT_NETHERSTONE => useCurseStone(owner),
                _ => ErrorItemType,
            };
        }

        private static FloorControl floorOf(BattleUnit owner) => owner.getBattle().floor;

        private static bool isBarred(uint difficultyMask, BattleUnit owner) =>
            (difficultyMask & (1u << floorOf(owner).difficulty)) != 0;

        /// <summary>The mode that the battle was made for. What a player has chosen for the next one differs from client to client.</summary>
        private static PlayMode getPlayMode(BattleUnit owner)
        {
            BattleBuildParam param = owner.getBattle().battleBuildParam;
            return (BATTLEFIELD_TYPE)param.type switch
            {
                BATTLEFIELD_TYPE.BFT_ADVENTURE => (PlayMode)param.body.adventure.mode,
                BATTLEFIELD_TYPE.BFT_LOBBY => PlayMode.Classical,
                BATTLEFIELD_TYPE.BFT_CHALLENGE when owner.getBattle().playerControl.playerList.Count == 1 => PlayMode.Alone,
                _ => PlayMode.Team,
            };
        }

        private static BagControl.UseItemErrorCode openScreen<TEvent>(BattleUnit owner, Action<TEvent> fill) where TEvent : EventBase, new()
        {
            if (!floorOf(owner).isLobby())
                return ErrorLobbyOnly;
            if (owner.shouldSaveDB())
                EventModule.raise(fill);
            return OK;
        }

        private static BagControl.UseItemErrorCode useRenameCard(BattleUnit owner) =>
            openScreen<UseRenameCardEvent>(owner, static _ => { });

        private static BagControl.UseItemErrorCode useMagicBottle(BattleUnit owner)
        {
            if (floorOf(owner).isLobby())
                return ErrorInLobby;
            owner.asHero().magicGas.useMagicBottle();
            return OK;
        }

        private BagControl.UseItemErrorCode useAffixStone(BattleUnit owner) =>
            openScreen<UseAffixStoneEvent>(owner, e => e.item = this);

        private BagControl.UseItemErrorCode useCurseStone(BattleUnit owner) =>
            openScreen<UseCurseStoneEvent>(owner, e => e.item = this);

        private BagControl.UseItemErrorCode useSkillItem(BattleUnit owner)
        {
            ItemInfo.BODY.Skill config = getInfo().body.skill;
            if (!owner.conditionControl.checkCondition(config.condition))
                return ErrorStartFloorOnly;
            if (isBarred(config.diffcultyLimitCode, owner))
                return ErrorLimitDifficulty;
            if (owner.ability == null)
            {
                debuger.assert(false, owner.getNullAbilityErrorInfo());
                return ErrorItemType;
            }
            if (owner.ability.getForbidAbility(FORBID_ABILITY_TYPE.FAT_ITEM) != 0)
                return ErrorForbid;
            if (owner.asHero().bag.getItemCoolDown(id) > 0)
                return ErrorCoolDown;

            BagControl.UseItemErrorCode code = doSkill(owner, config.skillID, out bool isStarted);
            if (isStarted && owner.isSelf())
                reportUse(floorOf(owner));
            return code;
        }

        private void reportUse(FloorControl floor) => EventModule.raise<UseItemsEvent>(e =>
        {
            e.itemID = id;
            e.difficulty = floor.difficulty;
            e.floor = floor.currentFloor;
        });

        private BagControl.UseItemErrorCode useFashionItem(BattleUnit owner)
        {
            if (!floorOf(owner).isLobby())
                return ErrorLobbyOnly;
            if (GameDataCenter.getInstance().currentAccount is not { } account)
                return ErrorFashionLimit;
            if (!owner.shouldSaveDB())
                return OK;

            ItemInfo.BODY.Fashion config = getInfo().body.fashion;
            if (!account.accountConditionCheckControl.checkCondition(config.condition))
                return ErrorFashionLimit;
            if (owner.fashionControl.hasFashionForever((uint)config.fashionID))
                return ErrorHasFashion;
            FashionCommand.sendUseFashion(this);
            return OK;
        }

        private BagControl.UseItemErrorCode useTreasureMapItem(BattleUnit owner)
        {
            ItemInfo.BODY.TreasureMap config = getInfo().body.treasureMap;
            if (!floorOf(owner).isNormalDifficult())
                return ErrorLimitDifficulty;
            if (floorOf(owner).currentFloor != config.floor)
                return ErrorFloor;
            return getPlayMode(owner) == PlayMode.Alone ? doSkill(owner, config.skillID, out _) : ErrorTeamTreasure;
        }

        private BagControl.UseItemErrorCode useGiftItem(BattleUnit owner)
        {
            if (!floorOf(owner).isLobby())
                return ErrorLobbyOnly;
            if (owner.asHero().bag.isFull(getInfo().body.gift.emptySlotCount))
                return ErrorNoEnoughSlots;
            if (owner.shouldSaveDB())
                AssetsCommandModule.getInstance().addCommand(new UseGiftCommand(new(this, BAG_TYPE.BT_BAG)));
            return OK;
        }

        private BagControl.UseItemErrorCode useCurseBottle(BattleUnit owner)
        {
            ItemInfo.BODY.CurseBottle config = getInfo().body.curseBottle;
            BODY.CurseBottle bottle = body.curseBottle;
            if (isBarred(config.diffcultyLimitCode, owner))
                return ErrorLimitDifficulty;
            if (bottle.count == 0)
                return ErrorNoCount;
            if (owner.asHero().bag.getItemCoolDown(id) > 0)
                return ErrorCoolDown;

            BagControl.UseItemErrorCode code = doSkill(owner, bottle.skillID == -1 ? config.skillID : (uint)bottle.skillID, out bool isStarted);
            if (isStarted)
                bottle.count--;
            return code;
        }

        /// <summary>Casts the item's skill, whose templates consume the item, and starts the cooldown.</summary>
        /// <param name="isStarted">False too if the skill is already being channelled, which another press doesn't start over.</param>
        private BagControl.UseItemErrorCode doSkill(BattleUnit owner, uint skillID, out bool isStarted)
        {
            isStarted = false;
            if (SkillReader.getInstance().getItem((ushort)skillID) is not { } skill)
                return ErrorNoItemInfo;
            if (owner.skill.isChannelling(skill.getInfo()))
                return OK;

            using var _ = Pooled.take(out SkillUseContext context);
            context.setSelf(owner, owner);
            context.bagIndex = bagIndex;
            context.pos = pos;
            if (!owner.skill.useSkill(skill, level: 1, context))
                return ErrorStatus;
            owner.asHero().bag.refreshItemCoolDown(id);
            isStarted = true;
            return OK;
        }
    }
}
