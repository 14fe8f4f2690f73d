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
            if (getOwner().shouldSaveDB())
                saveLevel();
        }

        public void tryUseLevelupCombine()
        {
            string template = GlobalConfigReader.getInstance().levelup_template;
            if (template != "")
                useCombineOnSelf(template, 1);
        }

        /// <summary>The account keeps the level of the player's own character.</summary>
        private void saveLevel()
        {
            GameDataCenter center = GameDataCenter.getInstance();
            CharacterDetailData character = center.currentCharacter!.getCharDetailData();
            center.currentCharacter.charData.updateLevel(level);
            character.level = level;
            AccountUserData account = center.currentAccount!.userData;
            account.maxLevel = Math.Max(account.maxLevel, level);
            SarvidoSdk.Instance.LevelUpReport(SDKInterface.getReportData(character, hasRoleCTime: true));
        }
    }
}
