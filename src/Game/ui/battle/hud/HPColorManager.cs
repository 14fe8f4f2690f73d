using Engine.Graphics;

namespace game.ui.uidata.battle;

/// <summary>The colours of health bars.</summary>
public sealed class HPColorManager
{
    private readonly Color HP_Color_100;
    private readonly Color HP_Color_30;
    private readonly Color HP_Color_20;
    private readonly Color HP_Color_10;
    private readonly Color[] BOSS_HP_COLOR;

    public HPColorManager(UNIT_TYPE type)
    {
        var config = GlobalConfigReader.getInstance();
        (HP_Color_100, HP_Color_30, HP_Color_20, HP_Color_10) = type switch
        {
            UNIT_TYPE.HT_HERO => (config.hero_hp_100, config.hero_hp_30, config.hero_hp_20, config.hero_hp_10),
            UNIT_TYPE.HT_WILDLING => (config.monster_hp_100, config.monster_hp_30, config.monster_hp_20, config.monster_hp_10),
            _ => default,
        };
        BOSS_HP_COLOR =
        [
            config.boss_hp_1, config.boss_hp_2, config.boss_hp_3, config.boss_hp_4, config.boss_hp_5,
            config.boss_hp_6, config.boss_hp_7, config.boss_hp_8, config.boss_hp_9, config.boss_hp_10,
        ];
    }

    /// <summary>
    /// The arms are tested from the top, and each limit belongs to the lower band: 0.1 gives
    /// HP_Color_10, 0.25 gives HP_Color_30.
    /// </summary>
    public Color getColor(float share) => share switch
    {
        <= 0.1f => HP_Color_10,
        <= 0.2f => HP_Color_20,
        <= 0.3f => HP_Color_30,
        _ => HP_Color_100,
    };

    /// <param name="line">Counted from 1; the colours repeat after ten.</param>
    public Color getBossColor(int line) => BOSS_HP_COLOR[Math.Max(line - 1, 0) % BOSS_HP_COLOR.Length];
}
