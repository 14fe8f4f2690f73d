using brav.vrk.battle.logic.attribute;
using brav.vrk.common.etc;
using game.ui.samples;
using static ProtoC;

namespace Game.Tests.ui.samples;

/// <summary>Opens screens with tables that leave out what the sample content has.</summary>
public sealed class SparseTableTests : ScreenTest
{
    private static readonly Dictionary<string, System.Action> s_omissions = new()
    {
        ["names of attributes"] = static () => edit(AttributeSortInfoReader.getInstance().getAllItem().Values, static row => row.CHN_name = new LangText()),
        ["prices of goods"] = static () => edit(WaresReader.getInstance().getAllItem().Values, static row => row.costs = []),
    };

    [Theory]
    [InlineData("names of attributes", "VRK/BattleBagUI")]
    [InlineData("prices of goods", "VRK/ActivityUI buy")]
    [InlineData("prices of goods", "VRK/BattleBagUI guild shop")]
    public void A_screen_opens_without(string omission, string sample)
    {
        s_omissions[omission]();
        Assert.True(ScreenSample.open(sample));
        step(10);
        Assert.Empty(reportedErrors);
    }

    private static void edit<T>(IEnumerable<T> rows, Action<T> omit)
    {
        foreach (var row in rows)
            omit(row);
    }
}
