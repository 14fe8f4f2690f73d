using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.room.etc;
using Engine.Graphics;
using game.ui.uidata.bag;
using game.ui.uidata.battle;
using game.ui.uidata.dialogue;
using game.ui.uidata.etc;
using static ProtoC.ABILITY_TYPE;

namespace game.ui.common;

/// <summary>Small rules that the battle screen shares with other screens.</summary>
public static partial class BattleUIUtils
{
    internal const byte GHOST_CARD = 4;

    private const byte TWILIGHT_CARD = 3;

    private static readonly ABILITY_TYPE[] s_fiendAbilities =
        [AT_FIEND_COME_CUNNING, AT_FIEND_COME_DARK, AT_FIEND_COME_FEAR, AT_FIEND_COME_GREEDY];

    /// <summary>Cached, because the boss panel asks for the name in every frame.</summary>
    private static readonly Dictionary<(string title, string name), string> s_huntedBossNames = [];

    private static GlobalConfigReader config => GlobalConfigReader.getInstance();

    public static bool isFiend(BattleUnit? unit)
    {
        if (unit?.isHero() != true)
            return false;
        foreach (var type in s_fiendAbilities)
            if (unit.ability.findAbilityByType(type, autoReduce: false, null) != null)
                return true;
        return false;
    }

    public static bool isMagicGasChange(BattleUnit? unit) =>
        unit?.isHero() == true && unit.buff.hasBuff((uint)config.magic_gas_change);

    /// <summary>Whether the unit is shown on the boss panel.</summary>
    public static bool useTopStatusBar(BattleUnit unit) =>
        (MONSTER_RARE_TYPE?)unit.getMonsterInfo()?.type is MONSTER_RARE_TYPE.MRT_BOSS or MONSTER_RARE_TYPE.MRT_EPIC;

    /// <summary>Returns the boss's name, on a hunt with the day's title before it; empty for other units.</summary>
    public static string getBossName(BattleUnit? boss)
    {
        if (boss == null || !useTopStatusBar(boss))
            return "";
        var name = boss.displayName();
        if (!boss.getBattle().floor.isHuntingLevel())
            return name;

        if (HuntingRandomInfoReader.getInstance().getToday()?.bossBuffDesc.getText() is not { } title)
            return name;
        if (!s_huntedBossNames.ContainsKey((title, name)))
            s_huntedBossNames[(title, name)] = $"{title} {name}";
        return s_huntedBossNames[(title, name)];
    }

    /// <summary>Returns whether the altar's screen may open. On the first visit it starts the introduction instead.</summary>
    public static bool checkTaoismCompass(BattleUnit hero, BattleUnit altar)
    {
        if (hero.asHero().tutorialControl.hasFlag(TUTORIAL_FLAG.TF_TAOSIMCOMPASS))
            return true;
        if (DialogueTriggerInfoReader.getInstance().getItem(altar.id) is { } trigger
            && hero.dialogueControl.findOperation(trigger.operationID) is { } operation)
            DialogueFuncUtils.sendDialogueOperation(hero.getBattle(), hero.handle, altar.handle, operation);
        return false;
    }

    public static bool checkIsTopDifficult(byte difficulty) =>
        LocalPlayer.account is not { } account
        || difficulty >= MappingDifficultInfoReader.getInstance().getMappingDifficult(account.topDifficult);

    public static bool checkShownValid(FASHION_TYPE type) =>
        type is FASHION_TYPE.FT_HEAD or FASHION_TYPE.FT_CLOTH or FASHION_TYPE.FT_DORSUM or FASHION_TYPE.FT_WEAPON;

    /// <summary>Returns the colour as RRGGBBAA.</summary>
    public static string getChatContentColorByCardLevel(byte level)
    {
        debuger.log("getChatContentColorByCardLevel : {0}", level);
        return ItemUIUtils.ColorToHex(
            byCard(level, config.default_chat_color, config.twilight_card_chat_color, config.ghost_card_chat_color));
    }

    public static Color getNameColorByCardLevel(byte level) => ItemUIUtils.hexToColor(getChatContentColorByCardLevel(level));

    public static string getChatContentBgByCradLevel(byte level) =>
        byCard(level, config.default_chat_bg, config.twilight_card_chat_bg, config.ghost_card_chat_bg);

    /// <summary>Returns the colour as RRGGBBAA.</summary>
    public static string getChatContentBgColorByCradLevel(byte level) => ItemUIUtils.ColorToHex(
        byCard(level, config.default_chat_bg_color, config.twilight_card_chat_bg_color, config.ghost_card_chat_bg_color));

    public static bool checkHaveHighestCard() => LocalPlayer.account?.seasonControl.getActiveCard() == GHOST_CARD;

    /// <summary>Whether the hero's worn and carried equipment meets a talent's affix condition.</summary>
    /// <param name="conditionType">0: enough items of the first entry's level; 1: any of the affixes; 2: all of them.</param>
    public static bool checkFitAffix(int conditionType, List<TalentAffixInfo> affixes)
    {
        if (LocalPlayer.hero is not { } hero || affixes.Count == 0)
            return false;

        var equip = hero.equip;
        var bag = hero.asHero().bag;
        var first = affixes[0];
        var named = affixes.Where(affix => affix.affixID != 0);
        return conditionType switch
        {
            0 => equip.getMeefAffixCount(first.affixLevel) + bag.getMeetAffixCount(first.affixLevel) >= first.affixCount,
            1 => named.Any(isOwned),
            2 => named.All(isOwned),
            _ => false,
        };

        bool isOwned(TalentAffixInfo affix) =>
            equip.checkMeetAffixCondition(affix.affixID, affix.affixLevel)
            || bag.checkMeetAffixCondition(affix.affixID, affix.affixLevel);
    }

    public static void showBattleEnd(BattleEndUIData.EndType type) =>
        UIModule.getInstance().openOverlay(UIPaths.BATTLE_END, type);

    /// <summary>Returns random lower-case letters; not for use in battle logic.</summary>
    public static string randomString(int length) =>
        string.Concat(Enumerable.Range(0, Math.Max(length, 0)).Select(_ => createSmallAbc()));

    public static string createSmallAbc() => ((char)Engine.World.Random.Next('a', 'z' + 1)).ToString();

    private static T byCard<T>(byte level, T other, T twilight, T ghost) => level switch
    {
        TWILIGHT_CARD => twilight,
        GHOST_CARD => ghost,
        _ => other,
    };
}
