namespace LocalServer.Game.Conversations;

/// <summary>
/// Earlier versions could take the roll off the skill bar of a hero whose equipment turns it into Blinkstep, and fill its slot
/// with another skill. Such a hero gets it back, once.
/// </summary>
[Conversation]
public static class LostRollConversation
{
    private const int BlinkstepHabit = 435;
    private const ushort Roll = 32;

    public static void Return(HeroJoining joining)
    {
        var (check, bar) = (joining.Player.Section<LostRollCheck>(), joining.Player.Progress.skills);
        if (check.isDone)
            return;
        check.isDone = true;

        List<Item> worn = [.. joining.Hero.equips.OrderBy(item => item.pos)];
        if (bar.Exists(skill => skill.id == Roll) || !worn.Exists(HasBlinkstep)
            || worn.Find(item => item.body.equip.skillList.Exists(IsRoll)) is not { } source)
            return;

        // An empty slot was filled with the first skill that the equipment offers.
        var offers = worn.SelectMany(item => item.body.equip.skillList).Select(skill => skill.skillID);
        var slots = bar.FindAll(skill => skill.index is > SkillControl.NORMAL_SKILL_SLOT_INDEX and < SkillControl.BONUS_SKILL_SLOT_INDEX);
        var slot = slots.Find(skill => skill.id == 0) ?? offers.Select(id => slots.Find(skill => skill.id == id)).FirstOrDefault(skill => skill != null);
        slot?.setData(Roll, (byte)source.body.equip.skillList.Find(IsRoll)!.skillLevel, (byte)source.pos);
    }

    private static bool IsRoll(SkillDetail skill) => skill.skillID == Roll;

    private static bool HasBlinkstep(Item item) =>
        item.body.equip.presetBuffList.Contains(BlinkstepHabit) || item.body.equip.randomBuffList.Contains(BlinkstepHabit);
}

[Record]
public sealed partial class LostRollCheck
{
    public bool isDone;
}
