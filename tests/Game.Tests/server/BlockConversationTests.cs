/*
 * Sends block, cell and draw requests as a scripted player who stands in the camp, and checks the
 * codes that come back. Blocks, gold and experience are handed out directly on the server inside
 * Game.Transact, so a test's requests are only those it is about. xUnit builds a new instance for
 * each case, so cases share no board, wallet or gas.
 */
using brav.vrk.mokuai;
using LocalServer.Game;
using static ProtoC;

namespace Game.Tests.server;

public sealed class BlockConversationTests : ServerFixture
{
    private const uint RED_DOT = 1;
    private const uint BLUE_LINE = 6;
    private const uint HIDDEN_FIRE = 5;

    private readonly ScriptedPeer m_ann;

    public BlockConversationTests() => m_ann = Play("ann").GoTo(ScriptedPeer.Camp());

    [Theory]
    [InlineData(2, 3, 0)]
    [InlineData(3, 2, SetMopanCommand.CELL_TAKEN)]
    [InlineData(2, 4, SetMopanCommand.CELL_LOCKED)]
    [InlineData(200, 2, SetMopanCommand.CELL_LOCKED)]
    public void A_block_needs_open_and_free_cells(byte x, byte y, int code)
    {
        Assert.Equal(0, set(give(RED_DOT), 2, 2));
        Assert.Equal(code, set(give(BLUE_LINE), x, y));
        // A refused block stays spare, so one is left. A placed one leaves none, since the first
        // block is already on the board.
        Assert.Equal(code == 0 ? 0 : 1, Game.Transact(() => new BlockCollection(m_ann.Player).Spare.Count));
    }

    [Fact]
    public void The_board_cannot_change_on_a_floor()
    {
        string dot = give(RED_DOT);
        m_ann.GoTo(ScriptedPeer.Floor(1));
        Assert.NotEqual(0, set(dot, 2, 2));
    }

    [Fact]
    public void Cells_need_gold_and_an_unlock_each()
    {
        Assert.Equal(UnlockMopanCellCommand.NOT_ENOUGH_CASH, unlock(0, 0));
        // The calls run from left to right: the second try at (5, 5) fails because the cell is
        // open by then, and that refusal doesn't stop the two after it.
        Assert.Equal([0, Refusal.Failed, 0, 0], new[] { unlock(5, 5), unlock(5, 5), unlock(4, 5), unlock(5, 4) });
        // With this gold the answer for (0, 0) changes from NOT_ENOUGH_CASH to Failed, so gold is
        // no longer what is lacking.
        Game.Transact(() => m_ann.Player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_GCASH, 10_000));
        Assert.Equal(Refusal.Failed, unlock(0, 0));

        int unlock(byte x, byte y) => m_ann.Ask<P_SC_UnlockMopanCell_Ack>(new P_CS_UnlockMopanCell_Req { x = x, y = y }).code;
    }

    [Fact]
    public void The_free_draw_works_once_and_others_while_the_gas_lasts()
    {
        // The draw of 13 is refused and takes nothing, as 12 still succeeds right after it. Then
        // not even 1 is left.
        Assert.Equal([true, false, false, true, false], new[] { draw(2, 1), draw(2, 1), draw(1, 13), draw(1, 12), draw(1, 1) });

        // Updates in between must not lose the progress towards the next unit of gas.
        for (var i = 0; i < 4; i++)
        {
            // 4 × 750 = 3000 seconds make one unit. AddGas(0) forces an update after each quarter,
            // and if that dropped the remainder, the draw below would fail.
            Game.Clock.Date += TimeSpan.FromSeconds(750);
            Game.Transact(() => new Extractor(m_ann.Player).AddGas(0));
        }

        Assert.True(draw(1, 1));

        bool draw(uint id, ushort count) => m_ann.Ask<P_SC_ExchangeMokuai_Ack>(new P_CS_ExchangeMokuai_Req { id = id, count = count }).code == 0;
    }

    [Fact]
    public void An_unlock_takes_only_fitting_spare_materials()
    {
        var (target, placed, locked, red) = (give(RED_DOT, level: 5), give(RED_DOT), give(RED_DOT), give(RED_DOT));
        Game.Transact(() => new BlockCollection(m_ann.Player).AddExperience(100));
        set(placed, 2, 2);
        m_ann.Ask<P_SC_LockMokuai_Ack>(new P_CS_LockMokuai_Req { uuid = locked, islock = true });
        // In order: nothing, the target itself, a block on the board, a locked one, another kind,
        // a level above the target's 5, and one block named twice. None of these may use up red,
        // which the next line spends.
        Assert.All<string[]>([[], [target], [placed], [locked], [give(BLUE_LINE)], [give(RED_DOT, level: 6)], [red, red]], materials => Assert.False(unlock(materials)));
        Assert.True(unlock(red));
        Assert.False(unlock(give(RED_DOT)));

        bool unlock(params string[] materials) =>
            m_ann.Ask<P_SC_UnlockMokuai_Ack>(new P_CS_UnlockMokuai_Req { uuid = target, generateID = HIDDEN_FIRE, idList = [.. materials] }).code == 0;
    }

    private string give(uint id, byte level = 1) => Game.Transact(() => new BlockCollection(m_ann.Player).Create(id, level).uuid);

    private int set(string uuid, byte x, byte y) => m_ann.Ask<P_SC_SetMopan_Ack>(new P_CS_SetMopan_Req { uuid = uuid, x = x, y = y }).code;
}
