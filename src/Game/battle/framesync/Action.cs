public static partial class ProtoC
{
    /// <summary>An input of a player, or a change that the server makes for one. Every client executes it in the same frame.</summary>
    [Record]
    public partial class Action
    {
        public uint index; // counts the sender's actions in this battle, from 1
        public uint PlayerID;
        public byte type; // ActionType
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            [Case(ActionType.AT_ENTER_SUMMATION)] public EnterSummation enterSummation;
            [Case(ActionType.AT_MOVE)] public Move move;
            [Case(ActionType.AT_USE_SKILL)] public UseSkill useSkill;
            [Case(ActionType.AT_STOP_MOVE)] public StopMove stopMove;
            [Case(ActionType.AT_ADD_ATTRIBUTE)] public AddAttribute addAttribute;
            [Case(ActionType.AT_TRIGGER_EVENT)] public TriggerEvent triggerEvent;
            [Case(ActionType.AT_DEBUG_COMMAND)] public DebugCommand debugCommand;
            [Case(ActionType.AT_WEAR_EQUIP)] public WearEquip wearEquip;
            [Case(ActionType.AT_TAKEOFF_EQUIP)] public TakeOffEquip takeOffEquip;
            [Case(ActionType.AT_EQUIP_SKILL)] public EquipSkill equipSkill;
            [Case(ActionType.AT_EXCHANGE_SKILL)] public ExchangeSkill exchangeSkill;
            [Case(ActionType.AT_EQUIP_BAG)] public EquipBag equipBag;
            [Case(ActionType.AT_EXCHANGE_BAG)] public ExchangeBag exchangeBag;
            [Case(ActionType.AT_EXCHANGE_ITEM)] public ExchangeItem exchangeItem;
            [Case(ActionType.AT_PICK_ITEM)] public PickItem pickItem;
            [Case(ActionType.AT_USE_ITEM)] public UseItem useItem;
            [Case(ActionType.AT_DISCARD_ITEM)] public DiscardItem discardItem;
            [Case(ActionType.AT_DISCARD_EQUIP)] public DiscardEquip discardEquip;
            [Case(ActionType.AT_EQUIP_SKILLITEM)] public EquipSkillItem equipSkillItem;
            [Case(ActionType.AT_EXCHANGE_SKILLITEM)] public ExchangeSkillItem exchangeSkillItem;
            [Case(ActionType.AT_EQUIP_GEM)] public EquipGem equipGem;
            [Case(ActionType.AT_TURN_COMPASS)] public TurnCompass turnCompass;
            [Case(ActionType.AT_SOUL_BIND)] public SoulBind soulBind;
            [Case(ActionType.AT_SET_UUID)] public SetUuid setUuid;
            [Case(ActionType.AT_SET_DIRECTION)] public SetDirection setDirection;
            [Case(ActionType.AT_BREAK_SPELL)] public BreakSpell breakSpell;
            [Case(ActionType.AT_SELECT_GEMPLAN)] public SelectGemPlan selectGemPlan;
            [Case(ActionType.AT_TEAM_INVITE_ACK)] public TeamInviteAck teamInviteAck;
            [Case(ActionType.AT_TEAM_INVITE)] public TeamInvite teamInvite;
            [Case(ActionType.AT_PICK_CHOOSE)] public PickChoose pickChoose;
            [Case(ActionType.AT_RESET_ATTR)] public ResetAttr resetAttr;
            [Case(ActionType.AT_SELECT_NPC)] public SelectNpc selectNpc;
            [Case(ActionType.AT_GO_TARGET_BATTLE)] public GoTargetBattle goTargetBattle;
            [Case(ActionType.AT_LEAVE_TEAM)] public LeaveTeam leaveTeam;
            [Case(ActionType.AT_REVIVE_FRIEND)] public ReviveFriend reviveFriend;
            [Case(ActionType.AT_UNIT_LEAVE_BATTLE)] public UnitLeaveBattle unitLeaveBattle;
            [Case(ActionType.AT_ITEM_CHANGEBAG)] public ItemChangeBag itemChangeBag;
            [Case(ActionType.AT_THROW_ITEM)] public ThrowItem throwItem;
            [Case(ActionType.AT_EXPRESSION)] public Expression expression;
            [Case(ActionType.AT_CACHE_SKILL)] public CacheSkill cacheSkill;
            [Case(ActionType.AT_CHANGE_DEMANDQUALITY)] public ChangeDemandQuality changeDemandQuality;
            [Case(ActionType.AT_FINISH_TUTORIAL)] public FinishTutorial finishTutorial;
            [Case(ActionType.AT_DIALOGUE_OP)] public DialogueOp dialogueOp;
            [Case(ActionType.AT_WARNING)] public Warning warning;
            [Case(ActionType.AT_EXCHANGE_EQUIP)] public ExchangeEquip exchangeEquip;
            [Case(ActionType.AT_NEXTFLOOR_INVITE)] public NextFloorInvite nextFloorInvite;
            [Case(ActionType.AT_BUY_RANDOMGOODS)] public BuyRandomGoods buyRandomGoods;
            [Case(ActionType.AT_REVIVE)] public Revive revive;
            [Case(ActionType.AT_CHANGE_FASHION)] public ChangeFashion changeFashion;
            [Case(ActionType.AT_UPDATE_BATTLEDATA)] public UpdateBattleData updateBattleData;
            [Case(ActionType.AT_SERVER_UPDATE_UNIT_ITEM)] public ServerUpdateUnitItem serverUpdateUnitItem;
            [Case(ActionType.AT_SERVER_UPDATE_BATTLE_ITEM)] public ServerUpdateBattleItem serverUpdateBattleItem;
            [Case(ActionType.AT_MPR_KICK_PLAYER)] public MPRaidKickPlayer mpraidKickPlayer;
            [Case(ActionType.AT_MPR_SELECT_LEVEL)] public MPRRaidSelectLevel mpraidSelectLevel;
            [Case(ActionType.AT_PUTUNIT)] public PutUnit putUnit;
            [Case(ActionType.AT_SERVER_UPDATE_INCREASEDATA)] public ServerUpdateIncreaseData serverUpdateIncreaseData;
            [Case(ActionType.AT_SERVER_UPDATE_UNIT_MONEY)] public ServerUpdateUnitMoney serverUpdateUnitMoney;
            [Case(ActionType.AT_SERVER_CLEAR_BAG)] public ServerClearBag serverClearBag;
            [Case(ActionType.AT_BATTLE_PASS)] public BattlePass battlePass;
            [Case(ActionType.AT_PING)] public Ping ping;
            [Case(ActionType.AT_SERVER_UPDATE_UNIT_MOPANCELL)] public ServerUpdateUnitMopan serverUpdateUnitMopan;
            [Case(ActionType.AT_SERVER_UPDATE_BATTLE_EXTRACTOR)]
            public ServerUpdateBattleExtractor serverUpdateBattleExtractor;
            [Case(ActionType.AT_SERVER_UNLOCK_PLAYER)] public ServerUnlockPlayer serverUnlockPlayer;
            [Case(ActionType.AT_PREPARE_EXIT)] public UnitPrepareExit unitPrepareExit;
            [Case(ActionType.AT_BOPI)] public BoPi boPi;
            [Case(ActionType.AT_DIAMOND_REVIVE)] public DiamondRevive diamondRevive;
            [Case(ActionType.AT_SERVER_UPDATE_UNIT_BOPI_COUNT)]
            public ServerUpdateUnitBopiCount serverUpdateUnitBopiCount;
            [Case(ActionType.AT_NEXT_FLOOR)] public NextFloor nextFloor;
            [Case(ActionType.AT_UNLOCK_HANDBOOK)] public ServerUpdateUnitHandBook serverUpdateUnitHandBook;
            [Case(ActionType.AT_USE_TALENT)] public ServerUseTalent serverUseTalent;
            [Case(ActionType.AT_TALENT_LEVEL_UP)] public ServerTalentLevelUp serverTalentLevelUp;
            [Case(ActionType.AT_TALENT_RESET)] public ServerTalentReset serverTalentReset;
            [Case(ActionType.AT_KILL_BOSS)] public ServerAddKillBoss serverAddKillBoss;
            [Case(ActionType.AT_RENAME)] public ServerReName serverReName;
            [Case(ActionType.AT_STOP_DIALOGUE)] public StopDialogue stopDialogue;
            [Case(ActionType.AT_GEM_REVERT)] public GemRevert gemRevert;
            [Case(ActionType.AT_GUILD_SKILL_LVUP)] public ServerGuildSkillLevelUp serverGuildSkillLevelUp;
            [Case(ActionType.AT_SELECT_CURSE)] public SelectCurseOption selectCurseOption;
        }
    }
}
