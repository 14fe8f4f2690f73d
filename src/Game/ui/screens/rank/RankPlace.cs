using Engine;
using Engine.Widgets;

namespace game.ui.uidata.rank;

/// <summary>The place in a row of a ranking. The first three have a medal.</summary>
public sealed class RankPlace(Label number, Sprite medal)
{
    public const int UNRANKED = 0;

    private const int MEDAL_COUNT = 3;

    /// <summary>Binds the row's children "Rank" and "Medal".</summary>
    public RankPlace(Node row) : this(row.Need<Label>("Rank"), row.Need<Sprite>("Medal"))
    {
    }

    public void show(int place)
    {
        if (place == UNRANKED)
        {
            showUnranked(RankStringTable.NO_RANKING);
            return;
        }
        number.setNumber(place);
        medal.Enabled = place is > UNRANKED and <= MEDAL_COUNT;
        if (medal.Enabled)
            medal.SpriteName = $"ic_no{place}";
    }

    public void showUnranked(string? text)
    {
        number.Text = text;
        medal.Enabled = false;
    }
}
