/*
 * Checks floors against two upload tables.
 */
namespace brav.vrk.common.etc;

public sealed class RejectUploadFloorReader : DataReader<RejectUploadFloorReader, RejectUploadFloorInfo>
{
    /// <summary>
    /// Without a row the comparison is null against a number, which is false.
    /// </summary>
    public bool checkContent(uint difficulty, byte level) => getItem(difficulty)?.level == level;
}

public sealed class SkipUploadFloorReader : DataReader<SkipUploadFloorReader, SkipUploadFloorInfo>
{
    /// <summary>
    /// Searches by the difficulty field, not the row's key.
    /// </summary>
    public SkipUploadFloorInfo? getInfoByDifficulty(byte difficulty) =>
        findFirst(difficulty, static (row, difficulty) => row.difficulty == difficulty);
}
