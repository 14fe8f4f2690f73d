using Engine.Widgets;
using game.ui.uidata.battle;

namespace game.ui.uidata.rank;

/// <summary>The place in a row of a ranking. The first three have a medal.</summary>
public sealed class RankPlace(Label number, Sprite medal)
{
    public const int UNRANKED = 0;

    private const int MEDAL_COUNT = 3;

    public void show(int place)
    {
        if (place == UNRANKED)
            number.Text = RankStringTable.NO_RANKING;
        else
            number.setNumber(place);
        medal.Enabled = place is > UNRANKED and <= MEDAL_COUNT;
        if (medal.Enabled)
            medal.SpriteName = $"ic_no{place}";
    }
}
