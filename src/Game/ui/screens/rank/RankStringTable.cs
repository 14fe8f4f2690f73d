using brav.vrk.battle.logic.floor;
using static ProtoC.WEAPON_COMBINED_TYPE;

namespace game.ui.uidata.rank;

public static class RankStringTable
{
    public static readonly LangText CheckPointCount = StringTable.getText("击破关卡数 ");
    public static readonly LangText mr = StringTable.getText("排行榜");
    public static readonly LangText sd = StringTable.getText("双刀排行榜");
    public static readonly LangText jd = StringTable.getText("剑盾排行榜");
    public static readonly LangText ssf = StringTable.getText("双手斧排行榜");
    public static readonly LangText ssj = StringTable.getText("大剑排行榜");
    public static readonly LangText cq = StringTable.getText("长枪排行榜");
    public static readonly LangText gj = StringTable.getText("弓箭排行榜");
    public static readonly LangText fz = StringTable.getText("法杖排行榜");
    public static readonly LangText ld = StringTable.getText("镰刀排行榜");
    public static readonly LangText checkPoint = StringTable.getText("{0}关");
    public static readonly LangText NO_RANKING = StringTable.getText("未上榜");
    public static readonly LangText FloorName = StringTable.getText("{0}-{1}层");
    public static readonly LangText ASIA = StringTable.getText("亚服");
    public static readonly LangText AMERICA = StringTable.getText("美服");
    public static readonly LangText ERUOPE = StringTable.getText("欧服");

    /// <summary>Returns the name of a difficulty followed by a floor.</summary>
    public static string getRecordCombinedName(byte level, int floor) =>
        FloorName.format(DifficultyConfigInfoReader.getInstance().getDIfficultyName(level), floor);

    public static LangText getWeaponTitle(WEAPON_COMBINED_TYPE type) => type switch
    {
        WCT_TWOHAND_WP => sd,
        WCT_SWORD_SHIELD => jd,
        WCT_TWOHAND_HAMMER or WCT_TWOHAND_AXE => ssf,
        WCT_TWOHAND_SWORD => ssj,
        WCT_SPEAR => cq,
        WCT_BOW => gj,
        WCT_WAND => fz,
        WCT_SCYTHE => ld,
        _ => mr,
    };
}
