namespace brav.vrk.quest.etc;

public sealed class QuestObjectTypeReader : DataReader_16<QuestObjectTypeReader, QuestObjectTypeInfo>
{
    /// <summary>Whether the client counts the progress; it does for every type, whatever the table says.</summary>
    public bool trustClient(ushort type) => true;
}
