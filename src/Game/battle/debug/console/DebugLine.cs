using System.Globalization;
using System.Numerics;

namespace brav.vrk.battle.logic;

/// <summary>A line of the debug console and the hero of the player who sent it.</summary>
/// <param name="cmdParams">The word, then its parameters.</param>
public readonly record struct DebugLine(BattleUnit hero, string[] cmdParams)
{
    public Battle battle => hero.getBattle();

    /// <summary>The number of parameters.</summary>
    public int count => cmdParams.Length - 1;

    /// <summary>The line as if its first parameter were the word.</summary>
    public DebugLine rest => this with { cmdParams = cmdParams[1..] };

    /// <summary>
    /// Whether the line was just typed on this client. It wasn't if it comes from another player, or from the record of
    /// a battle that is rebuilt, replayed or validated.
    /// </summary>
    public bool isOwn => hero.shouldSaveDB()
        || (battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_REPLAY && battle.routineType != Battle.ROUTINE_TYPE.RT_LOGIC);

    /// <summary>A parameter, counted from 1; empty if it is missing.</summary>
    public string this[int index] => index <= count ? cmdParams[index] : "";

    /// <summary>Returns false if the parameter is missing or not a decimal number of that type.</summary>
    public bool tryGet<T>(int index, out T value) where T : struct, IBinaryInteger<T> =>
        T.TryParse(this[index], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out value);

    public T getOr<T>(int index, T fallback) where T : struct, IBinaryInteger<T> => tryGet(index, out T value) ? value : fallback;

    /// <summary>Reads a line that has exactly these parameters.</summary>
    public bool tryMatch<T>(out T value) where T : struct, IBinaryInteger<T> => tryGet(1, out value) && count == 1;

    /// <inheritdoc cref="tryMatch{T}(out T)"/>
    public bool tryMatch<T1, T2>(out T1 first, out T2 second)
        where T1 : struct, IBinaryInteger<T1>
        where T2 : struct, IBinaryInteger<T2> => (tryGet(1, out first) & tryGet(2, out second)) && count == 2;

    /// <inheritdoc cref="tryMatch{T}(out T)"/>
    public bool tryMatch<T>(out T first, out T second, out T third) where T : struct, IBinaryInteger<T> =>
        (tryGet(1, out first) & tryGet(2, out second) & tryGet(3, out third)) && count == 3;
}
