using brav.vrk.achievement;
using brav.vrk.battle.logic.room;
using brav.vrk.item;
using brav.vrk.lottery;
using brav.vrk.mokuai;
using brav.vrk.quest;
using brav.vrk.talent;

namespace brav.vrk.account;

/// <summary>One character of the account, with one control for each of its features.</summary>
public sealed class Character
{
    private const byte FIRST_REVIVE_COUNT = 5;

    public CharacterData charData = new();

    public readonly ItemControl item = new();
    public readonly QuestControl quest;
    public readonly AchievementControl achievement = new();
    public readonly CharacterConditionCheckControl conditionCheckControl;
    public readonly NewItemControl newItemCtrl = new();
    public readonly NewSkillControl newSkillCtrl = new();
    public readonly RoomControl roomCtrl = new();
    public readonly ChallengeRoomControl challengeRoomControl;
    public readonly MokuaiControl mokuaiControl;
    public readonly ExtractorControl extractorControl;
    public readonly LotteryControl lotteryControl = new();
    public readonly TalentControl talentControl;
    public readonly PrayControl prayControl;
    public readonly ForgeControl forgeControl = new();
    public readonly MopanPresetPlanControl mopanPresetPlanControl;

    /// <summary>How often the hero may be revived in the next run.</summary>
    public byte reviveCount = FIRST_REVIVE_COUNT;

    private readonly CharacterDetailData charDetailData = new();
    private readonly BattleLogFile m_log = new();

    public Character()
    {
        quest = new(this);
        conditionCheckControl = new(this);
        challengeRoomControl = new(roomCtrl, this);
        mokuaiControl = new(this);
        extractorControl = new(this);
        talentControl = new(this);
        prayControl = new(this);
        mopanPresetPlanControl = new(this);
    }

    /// <summary>Balances and progress; empty until the character has been selected.</summary>
    public CharacterDetailData getCharDetailData() => charDetailData;

    /// <summary>Drops the quests and achievements. They are loaded again when the character is selected.</summary>
    public void stopCounting()
    {
        achievement.deinitAchievement();
        quest.deinitQuest();
    }

    /// <summary>Writes a line to the character's log of the current battle, if that battle is logged.</summary>
    public void addLog(string format, params ReadOnlySpan<FormatValue> args) =>
        m_log.write($"character_{charData.characterID}", format, args);

    public void resetLog() => m_log.close();
}
