public static partial class ProtoC
{
    /// <summary>Anything that stands in a battle, from heroes to doors.</summary>
    [Record]
    public partial class BattleUnit : ControlOwner_Proto
    {
        public uint id;
        /// <summary>
        /// Tells which case of body belongs to this unit, so the two have to agree. It is a plain
        /// byte: code casts it to UNIT_TYPE before comparing it, as LocationControl does.
        /// </summary>
        public byte type; // UNIT_TYPE
        public Handle handle;
        public string name;
        public AttributeControl _attribute;
        /// <summary>
        /// Decides from the unit's type as well as its UnitInfo whether the unit blocks cells. When
        /// it opens, bullets, items, shadows, corpses and ZongZi units become non-blocking whatever
        /// their UnitInfo says.
        /// </summary>
        public LocationControl location;
        public ActionControl action;
        public SkillControl skill;
        public CollideControl collider;
        public AbilityControl _ability;
        public BuffControl _buff;
        public EquipControl equip;
        public CampControl camp;
        public ShieldControl shield;
        public StatisticsControl statistics;
        public FashionControl fashionControl;
        /// <summary>
        /// Created with the unit, but the cases in it are nullable. Code has to go by type, or test
        /// the case for null, before it reads one.
        /// </summary>
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            [Case(UNIT_TYPE.HT_HERO)] public Hero? hero;
            [Case(UNIT_TYPE.HT_NPC)] public Npc? npc;
            [Case(UNIT_TYPE.HT_WILDLING)] public Monster? monster;
            [Case(UNIT_TYPE.HT_BULLET)] public Bullet? bullet;
            [Case(UNIT_TYPE.HT_ITEM)] public ItemInfo? itemInfo;
            [Case(UNIT_TYPE.HT_EVENT)] public EventInfo? eventInfo;
            [Case(UNIT_TYPE.HT_ALTAR_TAOISMCOMPASS)] public Altar_TaoismCompass? altar_taoismCompass;
            [Case(UNIT_TYPE.HT_ALTAR_SOUL)] public Altar_Soul? altar_soul;
            /// <summary>
            /// LocationControl.setBlockCell ignores units of this type, so it can't turn a shadow
            /// into an obstacle.
            /// </summary>
            [Case(UNIT_TYPE.HT_SHADOW)] public Shadow? shadow;
            [Case(UNIT_TYPE.HT_CORPSE)] public Corpse? corpse;
            [Case(UNIT_TYPE.HT_TWO_SIDE_MECHANISM)] public TwoSideMechanism? twoSideMechanism;
            [Case(UNIT_TYPE.HT_TRAP)] public Trap? trap;
            [Case(UNIT_TYPE.HT_OBJECT)] public ObjectInfo? objectInfo;
            /// <summary>
            /// A limb may enter a place without a cell only while it doesn't block cells;
            /// canEnterNullCell tests both.
            /// </summary>
            [Case(UNIT_TYPE.HT_LIMB)] public Limb? limb;
            [Case(UNIT_TYPE.HT_PET)] public Pet? pet;
            [Case(UNIT_TYPE.HT_ENERGY_FOUNTAIN)] public EnergyFountain? energyFountain;
            /// <summary>
            /// Kept apart from corpse: this case holds counts per hero and the data of a dead boss,
            /// where a corpse holds items and a nickname.
            /// </summary>
            [Case(UNIT_TYPE.HT_ZONGZI)] public ZongZi? zongZi;
            [Case(UNIT_TYPE.HT_ALTAR_CURSE)] public Altar_Curse? altar_curse;

            [Record]
            public partial class Hero
            {
                public BagControl bag;
                public AttributeIncreaseControl attributeIncrease;
                public TaoismCompassControl taoismCompass;
                /// <summary>
                /// Refers to units by Handle and not by object, so an entry has to be resolved to a
                /// unit before use.
                /// </summary>
                public List<Handle> shadowList;
                public byte shadowReviveCount;
                public byte reviveCount;
                public MagicGasControl magicGas;
                public UnitTeamControl team;
                /// <summary>
                /// Its killBossList alone decides whether the hero has passed the normal
                /// difficulty, and its card is what season card conditions compare with.
                /// </summary>
                public CharacterDetailData charDetailData;
                public CacheSkillInfo cacheSkillInfo;
                public TutorialControl tutorialControl;
                public MoneyControl moneyControl;
                /// <summary>
                /// Its summationInfo is indexed by SUMMATION_DETAIL_TYPE. Conditions take a 0 at
                /// SDT_FLOOR to mean that the hero is still on the first floor.
                /// </summary>
                public BattleDataControl battleDataControl;
                public MopanControl mopan;
                public ReviveControl revive;
                /// <summary>
                /// A second source of boss kills beside charDetailData.killBossList. A kill-boss
                /// condition accepts either, but checkPassNormal asks only the list, so a kill
                /// known only here doesn't count there.
                /// </summary>
                public UnitPassControl passControl;
                public UnitExitControl exitControl;
                public AnimationControl animation;
                public BoPiControl bopi;
                public UnitHandBookControl handbook;
                public UnitTalentControl talent;
                public UnitGuildControl guild;
                public UnitAmuletControl amulet;
                public UnitChipControl chip;
                public CurseControl curse;
                public FinalSkillControl finalSkill;
                public uint characterMaxLevel;
                public uint maxDifficult;
                public uint guildBattleFrame;
            }

            [Record]
            public partial class Npc
            {
                public AnimationControl animation;
                /// <summary>
                /// The AI belongs to the case and not to the unit, so code that wants the AI of an
                /// arbitrary unit has to pick the case by type first.
                /// </summary>
                public AIControl ai;
            }

            [Record]
            public partial class Monster
            {
                public AnimationControl animation;
                public AIControl ai;
            }

            [Record]
            public partial class Bullet
            {
                public byte reboundCount;
                public bool shouldReturn;
            }

            [Record]
            public partial class ItemInfo
            {
                public Item item;
            }

            [Record]
            public partial class EventInfo
            {
                public AIControl ai;
                public AnimationControl animation;
                public ushort eventType; // RANDOM_EVENT_TYPE
                public VInt triggerRaidus;
                /// <summary>
                /// A plain field that doesn't follow triggerRaidus by itself: code that changes one
                /// has to keep the other in step.
                /// </summary>
                public VInt triggerRaidusSq;
                public byte isTriggered;
                public List<Handle> useHistory;
            }

            [Record]
            public partial class Altar_TaoismCompass
            {
                public TaoismCompassAltar altar;
                public AnimationControl animation;
                public AccessControl access;
            }

            [Record]
            public partial class Altar_Soul
            {
                public byte isTriggered;
                public AccessControl access;
            }

            [Record]
            public partial class Shadow
            {
                public AnimationControl animation;
                public ShadowControl control;
            }

            [Record]
            public partial class Corpse
            {
                public AnimationControl animation;
                public List<Item> items;
                public UTF8String nickname;
            }

            [Record]
            public partial class TwoSideMechanism
            {
                public Handle a;
                public Handle b;
                public CrackControl crack;
            }

            [Record]
            public partial class Trap
            {
                public AnimationControl animation;
                public AIControl ai;
            }

            [Record]
            public partial class ObjectInfo
            {
                public AIControl ai;
            }

            [Record]
            public partial class Limb
            {
                public LimbControl limb;
            }

            [Record]
            public partial class Pet
            {
                public AnimationControl animation;
                public AIControl ai;
            }

            [Record]
            public partial class EnergyFountain
            {
                public AIControl ai;
            }

            [Record]
            public partial class ZongZi
            {
                /// <summary>
                /// Should hold one entry per hero. getBoPiConfigByHandle returns the first entry
                /// with a matching handle, while getBoPiCount adds up all of them, so a duplicate
                /// would raise the total but stay hidden from the lookup.
                /// </summary>
                public List<BoPiConfigInfo> heroes;
                public AnimationControl animation;
                /// <summary>
                /// Holds the boss's IDs as plain values, so they can be read without the boss's own
                /// unit.
                /// </summary>
                public BossDeadInfo bossDeadInfo;
            }

            [Record]
            public partial class Altar_Curse
            {
                /// <summary>
                /// The two other altar cases have an AccessControl too, so a change to that class
                /// reaches all three.
                /// </summary>
                public AccessControl access;
            }
        }
    }
}
