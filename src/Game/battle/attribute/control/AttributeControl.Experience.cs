using brav.vrk.battle.logic.attribute;
using brav.vrk.battle.logic.attribute.e;
using sdk;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

public static partial class ProtoC
{
    public partial class AttributeControl
    {
        public void addExp(uint addexp)
        {
            ExpInfoReader levels = ExpInfoReader.getInstance();
            if (levels.getLevelUpNeedExp(level) == 0 || level >= getOwner().asHero().characterMaxLevel)
                return;

            exp += addexp + addexp * getRunAttribute(GAIN_EXP) / 100;
            while (levels.getLevelUpNeedExp(level) is not 0 and var needed && exp >= needed)
            {
                levelUp(1);
                exp -= needed;
            }
            if (getOwner().shouldSaveDB())
                GameDataCenter.getInstance().currentCharacter!.getCharDetailData().exp = (int)exp;
        }

        public void levelUp(ushort upNum)
        {
            setLevel((ushort)(level + upNum));
            dispatch(ClassObjectPool<LevelUpEvent>.getInstance().get());
            tryUseLevelupCombine();
        }

        public void setLevel(ushort newLevel)
        {
            level = newLevel;
            getOwner().body.hero?.attributeIncrease.refreshPoint();
            m_duty = true;
            if (!getOwner().shouldSaveDB())
                return;
            saveLevel();
            CharacterDetailData character = GameDataCenter.getInstance().currentCharacter!.getCharDetailData();
            SarvidoSdk.Instance.LevelUpReport(SDKInterface.getReportData(character, hasRoleCTime: true));
        }

        public void tryUseLevelupCombine()
        {
            string template = GlobalConfigReader.getInstance().levelup_template;
            if (template != "")
                useCombineOnSelf(template, 1);
        }

        /// <summary>
        /// Gives the account the level of the player's own hero: after each new level, and whenever the hero comes into play. The server only
        /// learns of new levels when the hero leaves the floor, so after a restart or a lost connection the account has the old one.
        /// </summary>
        public void saveLevel()
        {
            GameDataCenter center = GameDataCenter.getInstance();
            CharacterDetailData character = center.currentCharacter!.getCharDetailData();
            center.currentCharacter.charData.updateLevel(level);
            (character.level, character.exp) = (level, (int)exp);
            AccountUserData account = center.currentAccount!.userData;
            account.maxLevel = Math.Max(account.maxLevel, level);
        }
    }
}
