namespace brav.vrk.account;

/// <summary>The selected character, with one control for each of its features.</summary>
[Pending]
public sealed class Character
{
    public CharacterData charData = new();
    public readonly AchievementControl achievementControl = new();
    public readonly CharacterConditionCheckControl conditionCheckControl = new();

    private readonly CharacterDetailData m_charDetailData = new();

    public CharacterDetailData getCharDetailData() => m_charDetailData;

    public byte reviveCount;

    public void resetLog() { }
}
