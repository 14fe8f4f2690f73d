using Engine;

namespace sdk;

/// <summary>The phone that the game runs on, if it does.</summary>
public static class Phone
{
    /// <summary>Null on a desktop; a phone's program sets it at its start.</summary>
    public static IPhone? current;

    /// <summary>Passes an answer to the listener on a node. Callable from any thread.</summary>
    public static void answer(string nodeName, string operation, string data) => World.Post(() =>
    {
        if (World.Find(nodeName)?.Get<IPhoneListener>() is { } listener)
            listener.onAnswer(operation, data);
        else
            Log.Warning($"Nobody takes the phone's answer {nodeName}.{operation}.");
    });
}
