using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.battle.core;

public class BattleTests : BattleFixture
{
    [Fact]
    public void A_loaded_battle_goes_on_like_the_saved_one()
    {
        step(battle, 10);
        byte[] before = save(battle);
        Battle copy = load(before);
        Assert.Equal(before, save(copy));

        step(battle, 10);
        step(copy, 10);
        Assert.Equal(save(battle), save(copy));
        Assert.Equal(20 * FRAME, copy.getTime());
    }
}
