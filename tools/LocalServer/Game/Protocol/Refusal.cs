using System.Diagnostics.CodeAnalysis;

namespace LocalServer.Game;

/// <summary>Rolls a request back. The client gets the request's answer with this code.</summary>
public sealed class Refusal(int code = Refusal.Failed) : Exception($"Refused with code {code}.")
{
    /// <summary>The generic error code.</summary>
    public const int Failed = 1;

    /// <summary>The code for a fault of the server, which the sign-in explains to the player.</summary>
    public const int ServerFault = 15;

    public ushort Code { get; } = (ushort)code;

    /// <summary>The code for the battle answers, which have a text instead of a number.</summary>
    public string Text { get; init; } = BattleCodes.Failed;

    public static void If([DoesNotReturnIf(true)] bool condition, int code = Failed)
    {
        if (condition)
            throw new Refusal(code);
    }

    public static void Unless([DoesNotReturnIf(false)] bool condition, int code = Failed) => If(!condition, code);
}
