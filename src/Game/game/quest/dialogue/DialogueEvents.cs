namespace brav.e;

/// <summary>A dialogue or a tutorial has begun with the player's own unit. Pooled.</summary>
public sealed class StartDialogueEvent : EventBase
{
    public DialogueParam param;
}

/// <summary>A dialogue of the player's own unit was stopped.</summary>
public sealed class CloseDialogueOnlyEvent : EventBase
{
    public static readonly CloseDialogueOnlyEvent Instance = new();
}

/// <summary>Asks the screens to carry out a dialogue operation. The one instance is reused.</summary>
public sealed class DialogueOperationEvent : EventBase
{
    public static readonly DialogueOperationEvent Instance = new();

    public DialogueContext context;
    public DialogueOperation operation;
}
