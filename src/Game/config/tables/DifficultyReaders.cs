namespace brav.vrk.battle.logic.floor;

public sealed class DifficultyConfigInfoReader : DataReader<DifficultyConfigInfoReader, DifficultyConfigInfo>
{
    public string getDIfficultyName(byte difficulty) => getItem(difficulty)?.name.getText() ?? "";
}

public sealed class MappingDifficultInfoReader : DataReader_8<MappingDifficultInfoReader, MappingDifficultInfo>
{
    /// <summary>The difficulty that this one counts as.</summary>
    public byte getMappingDifficult(byte difficulty) => getItem(difficulty)?.difficulty ?? difficulty;
}
