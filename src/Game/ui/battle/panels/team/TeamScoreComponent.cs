/*
 * Copies the activity's score entries into five fixed rows, in the order in which the score
 * control returns them; the code here does no sorting.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.battle.team;

/// <summary>The best five of an activity battle.</summary>
internal sealed class TeamScoreComponent(Node go)
{
    private const int MAX_TEAM_SIZE = 5;

    private readonly (Node go, Label name, Label score)[] m_unitComponents =
        go.numbered("Grid/Player", MAX_TEAM_SIZE, row => (row, row.Need<Label>("Name"), row.Need<Label>("Score")));

    public void setActive(bool active) => go.Active = active;

    public void update(Battle battle)
    {
        var scores = battle.activityBattleScoreBattleControl;
        for (var rank = 0; rank < MAX_TEAM_SIZE; rank++)
        {
            var row = m_unitComponents[rank];
            row.go.Active = rank < scores.getCount();
            // Skips getData for ranks past the end: with three entries, rows 0 to 2 are filled and
            // rows 3 and 4 are just hidden.
            if (!row.go.Active)
                continue;
            var entry = scores.getData(rank);
            row.name.Text = entry.name;
            row.score.setNumber(entry.score);
        }
    }
}
