/*
 * Checks that skill 32 comes back to the skill bar a single time, and only for a player with the
 * blinkstep habit. The test builds a bar without it, reopens the check and reads the bar through
 * ToHero.
 */
using LocalServer.Game;
using LocalServer.Game.Conversations;
using static ProtoC;

namespace Game.Tests.server;

public sealed class LostRollTests : ServerFixture
{
    private const ushort ROLL = 32;
    private const int BLINKSTEP_HABIT = 435;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_roll_that_earlier_versions_took_off_the_bar_returns_once(bool hasBlinkstep)
    {
        Player ann = Play("ann").Player;
        Game.Transact(() =>
        {
            List<Item> worn = ann.Inventory.In(BAG_TYPE.BT_EQUIP);
            if (hasBlinkstep)
                worn[0].body.equip.presetBuffList.Add(BLINKSTEP_HABIT);
            // Takes the skills from the worn equipment, which has to offer three besides the roll.
            ushort[] others = [.. worn.SelectMany(static item => item.body.equip.skillList).Select(static skill => (ushort)skill.skillID).Where(static id => id != ROLL)];
            ann.Progress.skills = [.. others.Take(3).Select(static (id, place) => new EquipedSkill { index = place + 1, id = id })];
            // Reopens the check, so the next call of bar carries it out.
            ann.Section<LostRollCheck>().isDone = false;

            Assert.Equal(hasBlinkstep ? [ROLL, others[1], others[2]] : others[..3], bar());
            // Once the place is emptied, a second reading must not put the roll back.
            ann.Progress.skills[0].resetData();
            Assert.DoesNotContain(ROLL, bar());
        });

        IEnumerable<ushort> bar() => ann.ToHero().skills.Select(static skill => skill.id);
    }
}
