namespace game.ui.uidata.bag;

/// <summary>The panels of the tip screen.</summary>
public enum Tip
{
    Item,
    Equip,
    Skill,
    TaoismAbility,
    Gem,
    Attribute,
    Moqi,
    BossAbility,
    Congratulation,
    Reward,
    Mokuai,
    MagicBottle,
    ForgeMaterial,
    HandBook,
    Talent,
    TalentTree,
    AffixList,
    GuildSkill,
    CurseBottle,
    Amulet,
    GuildMpRank,
    CurseAttrList,
    ItemUse,
    Count,
}
