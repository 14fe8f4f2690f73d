public static partial class ProtoC
{
    public partial class BattleUnit : ConvertUnitable
    {
        private const byte NO_CAST_CONTEXT = 255;

        private Battle m_battle;
        private bool m_opened;

        /// <summary>The id of the unit that killed this one; 0 for none, -1 while it lives.</summary>
        public int killerID = -1;

        /// <summary>0 for a hero, 1 for anything else, -1 while the unit lives.</summary>
        public int killerType = -1;

        /// <summary>All damage that the unit has dealt.</summary>
        public int damage;

        /// <summary>All damage that the unit has taken.</summary>
        public int bearDamage;

        /// <summary>The server has changed an item of the hero, and screens still show the old one.</summary>
        public bool hasServerUpdateItem;

        /// <summary>Counts the server's changes to the hero's items.</summary>
        public int itemVersion;

        /// <summary>A unit to be read from a save. It belongs to the battle that is being read.</summary>
        public BattleUnit() : base(loadFromBuff: true)
        {
            m_battle = (Battle)ControlOwnerRegister.getCurrentOwner(typeof(Battle))!;
            m_opened = true;
        }

        /// <summary>A unit for a running battle. Set its battle, id and handle before starting it.</summary>
        public BattleUnit(UNIT_TYPE type) : base(loadFromBuff: false)
        {
            this.type = (byte)type;
            name = "";
            createBody(type);
        }

        /// <summary>Creates a stand-in that is in no pool and never opened. It only holds a place or equipment.</summary>
        public static BattleUnit createDetached(Battle battle, uint id)
        {
            var unit = new BattleUnit(UNIT_TYPE.HT_BULLET) { id = id, handle = Handle.INVALID, m_battle = battle };
            unit.start();
            return unit;
        }

        public Battle getBattle() => m_battle;

        public void setBattle(Battle battle) => m_battle = battle;

        public BattleUnit toUnit(Battle battle) => this;

        public void setServerUpdateItem(bool value) => hasServerUpdateItem = value;

        /// <summary>Puts the unit into play, once it has its place and its body.</summary>
        public void open()
        {
            foreach (AbstractControl? control in m_controls)
                ((UnitControlBase?)control)?.open();
            m_opened = true;
            onLaterOpen();
        }

        public override void openFromBuff()
        {
            if (handle != Handle.INVALID) // a detached unit has no tail
                m_battle.tail.restore(this);
        }

        /// <summary>Takes the unit out of play. It keeps its controls for reuse.</summary>
        public void close()
        {
            if (!m_opened)
                return;

            foreach (AbstractControl? control in m_controls)
                ((UnitControlBase?)control)?.close();
            afterClear();
            m_opened = false;
            forgetInfo();
            name = "";
        }

        /// <summary>Ends the unit's death with one hit point. Its attributes are complete again, so it can be healed by a share of its life.</summary>
        public void revive()
        {
            action.forceIdle();
            attribute.hp = 1;
            attribute.settle();
        }

        /// <summary>Invalidates all handles of a bullet that is out of play but stays in its slot.</summary>
        public void changeSerial()
        {
            debuger.assert((UNIT_TYPE)type == UNIT_TYPE.HT_BULLET);
            long before = handle.serial;
            m_battle.unitPool.changeSerial(this);
            buff.onSerialChanged(before);
        }

        /// <summary>Prepares a pooled unit for reuse. The code that spawns it fills its body.</summary>
        public void reset(uint id, Handle handle)
        {
            this.id = id;
            this.handle = handle;
            forgetInfo(); // somebody may have asked for it after the unit was closed
            killerID = killerType = -1;
            damage = bearDamage = 0;
            playerID = 0;
            hasServerUpdateItem = false;
            itemVersion = 0;
            _attribute?.resetLevel();
            body.hero?.forgetLastBattle();
            clearBody();
            clearExpression();
        }

        private void forgetInfo()
        {
            m_info = null;
            m_monsterInfo = null;
        }

        /// <summary>For templates, which spawn units of any type without filling their bodies.</summary>
        private void clearBody()
        {
            body.eventInfo?.init(eventType: 0, triggerRadius: 0);
            body.altar_taoismCompass?.altar.items?.Clear();
            if (body.corpse is { } corpse)
            {
                corpse.items.Clear();
                corpse.nickname = "";
            }
            if (body.zongZi is { } carcass)
            {
                carcass.heroes.Clear();
                carcass.bossDeadInfo = new();
            }
            if (body.twoSideMechanism is { } mechanism)
                mechanism.a = mechanism.b = Handle.INVALID;
        }

        private void createBody(UNIT_TYPE type)
        {
            switch (type)
            {
                case UNIT_TYPE.HT_HERO:
                    var noCast = new SkillCastContext { type = NO_CAST_CONTEXT };
                    body.hero = new BODY.Hero { cacheSkillInfo = new() { context = noCast } };
                    break;
                case UNIT_TYPE.HT_WILDLING:
                    body.monster = new();
                    break;
                case UNIT_TYPE.HT_BULLET:
                    body.bullet = new();
                    break;
                case UNIT_TYPE.HT_EVENT:
                    body.eventInfo = new();
                    break;
                case UNIT_TYPE.HT_ITEM:
                    body.itemInfo = new();
                    break;
                case UNIT_TYPE.HT_ALTAR_TAOISMCOMPASS:
                    body.altar_taoismCompass = new() { altar = new() };
                    break;
                case UNIT_TYPE.HT_SHADOW:
                    body.shadow = new();
                    break;
                case UNIT_TYPE.HT_CORPSE:
                    body.corpse = new() { items = [] };
                    break;
                case UNIT_TYPE.HT_ALTAR_SOUL:
                    body.altar_soul = new();
                    break;
                case UNIT_TYPE.HT_OBJECT:
                    body.objectInfo = new();
                    break;
                case UNIT_TYPE.HT_NPC:
                    body.npc = new();
                    break;
                case UNIT_TYPE.HT_TWO_SIDE_MECHANISM:
                    body.twoSideMechanism = new() { a = Handle.INVALID, b = Handle.INVALID };
                    break;
                case UNIT_TYPE.HT_TRAP:
                    body.trap = new();
                    break;
                case UNIT_TYPE.HT_LIMB:
                    body.limb = new();
                    break;
                case UNIT_TYPE.HT_PET:
                    body.pet = new();
                    break;
                case UNIT_TYPE.HT_ENERGY_FOUNTAIN:
                    body.energyFountain = new();
                    break;
                case UNIT_TYPE.HT_ZONGZI:
                    body.zongZi = new() { heroes = [], bossDeadInfo = new() };
                    break;
                case UNIT_TYPE.HT_ALTAR_CURSE:
                    body.altar_curse = new();
                    break;
            }
        }
    }
}
