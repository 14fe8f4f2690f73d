namespace brav.vrk.common.etc;

public sealed class GuideCommentInfoReader : DataReader_8<GuideCommentInfoReader, GuideCommentInfo>
{
    /// <summary>Whether this is a floor after which the player is asked for a review.</summary>
    public bool shouldCheckGuideComment(byte difficulty, uint level) =>
        findFirst((difficulty, level), static (row, floor) => (row.difficulty, row.level) == floor) != null;
}
