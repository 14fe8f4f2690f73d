namespace brav.vrk.account.season;

public static class SeasonCardUtils
{
    public const byte NONE = 0;
    public const byte NORMAL = 1;
    public const byte APPRENTICE = 2;
    public const byte TWILIGHT = 3;
    public const byte GHOST = 4;

    /// <summary>Returns the card in force. Only the apprentice card expires.</summary>
    public static byte getActiveCardLevel(byte card, int deadline) => getActiveCardLevel(card, deadline, time.now());

    /// <summary>A card that this version doesn't know yet counts as the highest.</summary>
    public static byte getActiveCardLevel(byte card, int deadline, int now) =>
        card == APPRENTICE && now > deadline ? NORMAL : Math.Min(card, GHOST);
}
