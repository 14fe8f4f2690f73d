/*
 * Copies the battle's three notice boards to their widgets on each update. CallBoardItem decides
 * whether a board is still current and lays it out once per posting, while tryFill in the derived
 * classes writes the contents on each call and may refuse. An item that is hidden forgets its
 * posting, so the next one to appear is laid out afresh.
 */
using System.Numerics;
using Engine;
using Engine.Widgets;
using game.ui.common;
using Board = ProtoC.CallBoardControl.Board;

namespace game.ui.uidata.battle;

/// <summary>Shows the notices that the battle posts for a while: a tip, a damage figure, and a buff's layers.</summary>
public sealed class CallBoard(Node go)
{
    /// <summary>Indexed by <see cref="PivotType"/>.</summary>
    private static readonly (string anchor, Vector2 pivot)[] s_places =
        [("Left", Pivots.Left), ("Right", Pivots.Right), ("Top", Pivots.Top), ("Bottom", Pivots.Bottom), ("Center", Pivots.Top)];

    /// <summary>
    /// The same node is passed twice, as the parent of the item and as the place where layOut looks
    /// up the anchors.
    /// </summary>
    private readonly TipItem m_tipItem = new(go.Need("Tip"), go);
    private readonly BattleItem m_battleItem = new(go.Need("Battle"), go);
    private readonly UnitItem m_unitItem = new(go.Need("Unit"), go);

    /// <summary>
    /// The values index s_places, so a new one needs an entry at the same position there and
    /// belongs before Count. Center (4) pairs the centre anchor with a top pivot, so the widget
    /// hangs down from the middle.
    /// </summary>
    public enum PivotType : byte
    {
        LeftCenter,
        RightCenter,
        TopCenter,
        BottomCenter,
        Center,
        Count,
    }

    public void update(Battle? battle)
    {
        if (battle == null)
            return;
        var boards = battle.callBoardControl;
        // Without a local hero, the tip and unit boards are looked up with the invalid handle; the
        // battle board does not depend on the hero.
        var hero = battle.playerControl.getLocalPlayerBattleUnit()?.handle ?? Handle.INVALID;
        m_tipItem.update(battle, boards.getTipBoard(hero));
        m_battleItem.update(battle, boards.getBattleBoard());
        m_unitItem.update(battle, boards.getUnitBoard(hero));
    }

    /// <param name="pivotPath">The widget that is placed by the board's pivot.</param>
    private abstract class CallBoardItem(Node go, Node anchors, string pivotPath)
    {
        protected readonly Label m_label = go.Need<Label>("Label");

        private readonly Widget m_pivotWidget = go.Need<Widget>(pivotPath);
        private uint? m_startFrame; // of the posting that was laid out last

        public void update(Battle battle, Board? board)
        {
            // endFrame is inclusive: a board that ends at 300 is shown in frame 300 and hidden in
            // 301. tryFill comes last, so it runs only for a board that exists and has not
            // expired.
            go.Active = board != null && battle.frame.getCurrentFrame() <= board.endFrame && tryFill(battle, board);
            if (!go.Active)
                m_startFrame = null;
            else if (board!.startFrame != m_startFrame)
                layOut(board);
        }

        /// <summary>Returns false when the board has nothing to show.</summary>
        protected abstract bool tryFill(Battle battle, Board board);

        private void layOut(Board board)
        {
            // A posting is recognised by its start frame alone, so a changed offset, width or
            // colour takes effect only with a new start frame.
            m_startFrame = board.startFrame;
            // A pivot type outside the table keeps the previous anchor and pivot, while the rest
            // of the layout still applies.
            if (board.pivotType < (byte)PivotType.Count)
            {
                go.Attach(anchors.Need(s_places[board.pivotType].anchor));
                m_pivotWidget.Pivot = s_places[board.pivotType].pivot;
            }
            // Set after Attach, because the offset is relative to the anchor that is now the
            // parent.
            go.LocalPosition = new Vector3(board.offsetX, board.offsetY, 0);
            m_label.MaxWidth = board.limitWidth;
            m_label.Color = board.color;
        }
    }

    private sealed class TipItem(Node go, Node anchors) : CallBoardItem(go, anchors, "Label")
    {
        protected override bool tryFill(Battle battle, Board board)
        {
            m_label.Text = board.tip.text;
            return true;
        }
    }

    private sealed class BattleItem(Node go, Node anchors) : CallBoardItem(go, anchors, "Bg")
    {
        private readonly Label m_lbl_name = go.Need<Label>("Name");
        private readonly UITweenGroup m_uiTweenGroup = new(go.Need("Label"));
        /// <summary>
        /// The uncapped figure of the last posting shown. It is compared before the cap is applied,
        /// so with a cap of 1000, a change from 1200 to 1500 shows 1000 again but still replays the
        /// tween.
        /// </summary>
        private uint m_damage;

        protected override bool tryFill(Battle battle, Board board)
        {
            // The board exists before anything has been posted on it.
            if (board.battle is not { } posted)
                return false;
            m_lbl_name.Text = battle.unitPool.findActiveObject(posted.attackerUnitHandle).nickname();
            if (posted.damage == m_damage)
                return true;

            m_damage = posted.damage;
            m_label.setNumber(Math.Min(m_damage, GlobalConfigReader.getInstance().max_damage));
            m_uiTweenGroup.restart();
            return true;
        }
    }

    private sealed class UnitItem(Node go, Node anchors) : CallBoardItem(go, anchors, "Bg")
    {
        private const int MAX_BUFF_LAYER = 999;

        private readonly Sprite m_icon = go.Need<Sprite>("Icon");

        protected override bool tryFill(Battle battle, Board board)
        {
            // The item is hidden once the carrier is no longer active in the pool.
            if (battle.unitPool.findActiveObject(board.unit.buffUnitHandle) is not { } carrier)
                return false;
            // A missing buff, or one of another type, counts as 0 layers; the item stays visible
            // and shows 0.
            var layers = carrier.buff.findBuff(board.unit.buffID) is { type: (byte)SKILL_TYPE.ST_BUFF } buff
                ? buff.getLayer()
                : 0;
            // Keeps the number to three digits: 1200 layers show as 999.
            m_label.setNumber(Math.Min(layers, MAX_BUFF_LAYER));
            m_icon.SpriteName = board.unit.icon;
            return true;
        }
    }
}
