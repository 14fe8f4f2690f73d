// Names that the server has for the values of conditions. The client compares the plain numbers.
public static partial class ProtoC
{
    public enum ReplaceType : byte
    {
        QR_ATTR,
        QR_SKILL,
        QR_COUNT,
    }

    public enum TeamType : byte
    {
        QT_NONE,
        QT_SINGLE,
        QT_TEAM,
    }

    public enum QuestBattleType2 : byte
    {
        QBR_NORMAL,
        QBR_HARD,
        QBR_HELL,
        QBR_HUNT,
        QBR_CHALLENGE,
        QBR_ADVENTURE,
    }

    public enum BaseAttributeType : byte
    {
        BAT_STR,
        BAT_AGI,
        BAT_INT,
        BAT_PHY,
        BAT_ANY,
        BAT_TOTAL,
    }

    public enum SpecialUnitType : byte
    {
        QSU_COMPASS,
        QSU_SOUL,
        QSU_TWOSIDE,
        QSU_COUNT,
    }
}
