using brav.vrk.battle.logic.attribute.e;
using brav.vrk.battle.logic.floor;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

public static partial class ProtoC
{
    // Base values are those of the unit's table row, adjusted to the floor or the character, plus what the updaters add.
    // They are recalculated as a whole when one of their sources has changed.
    public partial class AttributeControl
    {
        private const int ONE = 1000; // ratios are in thousandths

        /// <param name="isFromBuff">The unit was just read from a save.</param>
        /// <param name="useCombine">Has no effect.</param>
        public void reCalcBaseAttr(bool isFromBuff, bool useCombine)
        {
            UnitInfo? info = getOwner().getInfo();
            debuger.assert(info != null, "get info failed");
            m_updater.revertUpdaterData(isFromBuff);
            m_updater.init();
            do
            {
                ProtoTypeCopy(info.baseAttribute, baseAttribute);
                updateBaseAttribute(baseAttribute);
                getOwner().skill.resetSkillEnhance();
                m_updater.applyUpdaterData(baseAttribute, isFromBuff);
            } while (!allFinished(isFromBuff));
            m_updater.onFinish();

            ProtoTypeCopy(baseAttribute, runAttribute);
            for (BATTLE_ATTRIBUTE_TYPE type = 0; type < COUNT; type++)
                getRunAttribute(type);

            using var _ = Pooled.take(out UpdateAttributeEvent updated);
            updated.context.handle = getOwner().handle;
            updated.context.unit = getOwner();
            updated.context.isFromBuff = isFromBuff;
            EventModule.getInstance().dispatchEvent(updated);
        }

        /// <summary>Adjusts the table row's values to the character for a hero, and to the floor for other units.</summary>
        public void updateBaseAttribute(BattleAttribute attributes)
        {
            attributes.manaShield = 0;
            attributes.manaShieldRatio = ONE;
            switch ((UNIT_TYPE)getOwner().type)
            {
                case UNIT_TYPE.HT_HERO:
                    fitToCharacter(attributes);
                    break;
                case UNIT_TYPE.HT_WILDLING or UNIT_TYPE.HT_NPC or UNIT_TYPE.HT_TRAP or UNIT_TYPE.HT_PET:
                    fitToFloor(attributes);
                    break;
            }
            applyImitation(attributes);
        }

        /// <summary>Sums the hero's main attributes from its table row, its character and its spent points.</summary>
        public void refreshMainAttr()
        {
            if (!isHero())
                return;

            ProtoTypeCopy(getOwner().getInfo()!.baseAttribute, mainAttribute);
            CharacterDetailData character = getOwner().asHero().charDetailData;
            (BaseAttrData born, IncreaseData spent) = (character.baseAttrData, character.increaseData);
            mainAttribute.strength += born.strength + spent.strength;
            mainAttribute.legerity += born.agile + spent.legerity;
            mainAttribute.intellect += born.intellect + spent.intellect;
            mainAttribute.physique += born.physique + spent.physique;
        }

        /// <summary>Drops the updaters whose conditions fail. Returns false if there were any, so another pass is needed.</summary>
        private bool allFinished(bool isFromBuff)
        {
            if (!isHero())
                return true;
            bool isSettled = m_savedInvalidUpdaters is { } saved
                ? m_updater.restoreInvalid(saved)
                : m_updater.checkValid(getOwner(), baseAttribute);
            if (isSettled)
                return true;
            m_updater.revertUpdaterData(isFromBuff);
            return false;
        }

        private void fitToCharacter(BattleAttribute attributes)
        {
            GlobalConfigReader config = GlobalConfigReader.getInstance();
            BaseAttrData born = getOwner().asHero().charDetailData.baseAttrData;

            // The level conversion also counts level 1, so one level's share is subtracted here.
            attributes.maxHp += born.hp - config.hero_levelup_addhp;
            attributes.maxMp += born.mp - config.hero_levelup_addmp;
            refreshMainAttr();
            attributes.strength = mainAttribute.strength;
            attributes.legerity = mainAttribute.legerity;
            attributes.intellect = mainAttribute.intellect;
            attributes.physique = mainAttribute.physique;
            attributes.moveSpeed = config.hero_base_velocity;
            attributes.visionRange = config.hero_base_vision;
        }

        private void fitToFloor(BattleAttribute attributes)
        {
            FloorInfoReader floors = FloorInfoReader.getInstance();
            FloorControl floor = getOwner().getBattle().floor;
            VInt attack = floors.getAtkStrengthByFloorInfo((uint)floor.currentFloor, floor.difficulty, floor.optionIndex);
            VInt defence = floors.getDefStrengthByFloorInfo((uint)floor.currentFloor, floor.difficulty, floor.optionIndex);

            fitDefences(attributes, getOwner().getInfo()!, level, defence);
            scale(ref attributes.maxMp, defence);
            scale(ref attributes.physicalMinDmg, attack);
            scale(ref attributes.physicalMaxDmg, attack);
            scale(ref attributes.magicDmg, attack);
        }

        /// <summary>Sets hit points, armor and resistances to those of a kind of unit at a level and a defence strength.</summary>
        private static void fitDefences(BattleAttribute attributes, UnitInfo kind, int level, VInt defence)
        {
            GlobalConfigReader config = GlobalConfigReader.getInstance();
            BattleAttribute values = kind.baseAttribute;
            int armorLevel = config.hero_armor_dmgdecrease_threshold + config.hero_armor_dmgdecrease_threshold_levelup * level;
            attributes.armor = (int)((long)kind.physicalInjury * armorLevel).over(100 - kind.physicalInjury);
            attributes.maxHp = values.maxHp * defence.AsInt();
            attributes.resistValue = (values.resistValue * defence).AsInt();

            int resistLevel = config.hero_resist_dmgdecrease_threshold + config.hero_resist_dmgdecrease_threshold_levelup * level;
            attributes.flameResist = toResistance(values.flameResist, resistLevel);
            attributes.freezeResist = toResistance(values.freezeResist, resistLevel);
            attributes.lightResist = toResistance(values.lightResist, resistLevel);
            attributes.darkResist = toResistance(values.darkResist, resistLevel);
            attributes.flashResist = toResistance(values.flashResist, resistLevel);
        }

        private static void scale(ref int value, VInt factor) => value = (value * factor).AsInt();

        /// <summary>Converts a damage reduction in percent to the resistance value that gives it at this level.</summary>
        private static int toResistance(int percent, int level) => (percent * level).over(100 - percent);
    }
}
