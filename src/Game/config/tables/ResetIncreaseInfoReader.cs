namespace brav.vrk.battle.logic.attribute.etc;

public sealed class ResetIncreaseInfoReader : DataReader<ResetIncreaseInfoReader, ResetIncreaseInfo>
{
    /// <summary>What the character's next reset of its attribute points costs.</summary>
    public ResetIncreaseInfo? getResetIncreaseInfo()
    {
        var times = GameDataCenter.getInstance().currentCharacter?.getCharDetailData().resetIncreaseTimes ?? 0;
        return getItem((uint)Math.Min(Math.Max(times, 1), getAllItem().Count));
    }
}
