/// <summary>The keys under which the device remembers that the player has seen a guide.</summary>
public static class GuideFlag
{
    public const string BAG_GUIDE_COMPASS = nameof(BAG_GUIDE_COMPASS);
    public const string BAG_GUIDE_SOUL = nameof(BAG_GUIDE_SOUL);
    public const string BAG_GUIDE_ATTR = nameof(BAG_GUIDE_ATTR);
    public const string BAG_GUIDE_SKILL = nameof(BAG_GUIDE_SKILL);
    public const string BAG_GUIDE_WAREHOUSE = nameof(BAG_GUIDE_WAREHOUSE);
    public const string BATTLE_UI_GUIDE = nameof(BATTLE_UI_GUIDE);
    public const string BAG_GUIDE_REPLACE_EQUIP = nameof(BAG_GUIDE_REPLACE_EQUIP);
    public const string BAG_GUIDE_INTENSIFY = nameof(BAG_GUIDE_INTENSIFY);
    public const string BAG_GUIDE_IMPROVE_ATTR = nameof(BAG_GUIDE_IMPROVE_ATTR);
    public const string BAG_GUIDE_INHERIT = nameof(BAG_GUIDE_INHERIT);
    public const string GUIDE_FIRST_SPELL = nameof(GUIDE_FIRST_SPELL);
    public const string EXTRACTOR_GUIDE_EXCHANGE = nameof(EXTRACTOR_GUIDE_EXCHANGE);
    public const string EXTRACTOR_GUIDE_LEVELUP = nameof(EXTRACTOR_GUIDE_LEVELUP);
    public const string MOPAN_GUIDE = nameof(MOPAN_GUIDE);
    public const string MOPING_GUIDE_LEVELUP = nameof(MOPING_GUIDE_LEVELUP);
    public const string MOKUAI_GUIDE_LEVELUP = nameof(MOKUAI_GUIDE_LEVELUP);
    public const string MOKUAI_GUIDE_UNLOCK = nameof(MOKUAI_GUIDE_UNLOCK);
    public const string BAG_GUIDE_WEAPON = nameof(BAG_GUIDE_WEAPON);
}
