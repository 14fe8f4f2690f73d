using System.Numerics;
using brav.vrk.battle.logic.expression.e;
using Engine;
using Engine.Stage;
using Engine.Widgets;
using Assets.Scripts.game;

namespace game.ui.uidata.battle;

/// <summary>Shows what units say and the pictures that players send, in bubbles that follow them. A unit has at most one.</summary>
public sealed class BattleExpressionUIdata : UIBaseData, IFrameStep
{
    // The bubble texts with which the camp turns a new player back.
    private const int LOBBY_FORCEMOVE_NOWEAPON_ID = 6;
    private const int LOBBY_FORCEMOVE_RUN_ID = 34;

    private readonly List<BattleExpressionUI> m_expressionList = [];
    private readonly Stack<BattleExpressionUI> m_spares = new();
    private Node m_expressBase_go;

    /// <summary>Where no control of the battle screen hides a bubble.</summary>
    private Area[] m_freeAreas;

    /// <summary>Returns false for a point that the camera doesn't see.</summary>
    public bool calcUIPos(Vector3 pos, float height, out Vector3 uiPos) =>
        UIPanelUtils.WorldToPanelPosition(Camera.Main, m_mainPanel!, pos, height, out uiPos);

    /// <summary>Calculates a position above a unit that the camera sees; above a tall one it can lie beyond the edge of the screen.</summary>
    public bool calcUIPosAbove(Vector3 feet, float height, out Vector3 uiPos)
    {
        if (calcUIPos(feet, height, out uiPos))
            return true;
        if (!calcUIPos(feet, height: 0, out _))
            return false;
        var point = Camera.Main!.View.ToViewport(feet + new Vector3(0, height, 0));
        uiPos = UIPanelUtils.ViewportToPanelPosition(m_mainPanel!, point);
        return true;
    }

    void IFrameStep.OnFrame()
    {
        for (var i = m_expressionList.Count - 1; i >= 0; i--)
            if (!follow(m_expressionList[i]))
                removeAt(i);
    }

    protected override void Initialize()
    {
        m_expressBase_go = Node.Need("ExpressList/express (0)");
        m_freeAreas = [.. Node.Need("FreeAreas").Children.Select(area => Bounds.Of(area, Node))];
        registerEvent<ExpressionEvent>(addExpression);
    }

    protected override void HideImp()
    {
        while (m_expressionList.Count > 0)
            removeAt(m_expressionList.Count - 1);
    }

    private static void reportLobbyGuide(Battle battle, int bubbleID)
    {
        if (bubbleID is not (LOBBY_FORCEMOVE_NOWEAPON_ID or LOBBY_FORCEMOVE_RUN_ID) || !battle.frame.isLive())
            return;
        if (LocalPlayer.nerverEnterHole && battle.floor.isLobby())
            ReportUtils.ReportInfo(bubbleID == LOBBY_FORCEMOVE_NOWEAPON_ID
                ? "Force move because of no weapon"
                : "Force move because of run");
    }

    private bool addExpression(ExpressionEvent e)
    {
        if (LocalPlayer.battle is not { } battle || battle.unitPool.findActiveUnit(e.handle) is not { } unit)
            return true;

        if (m_expressionList.Find(bubble => bubble.handle == unit.handle) is not { } bubble)
        {
            bubble = m_spares.Count > 0
                ? m_spares.Pop()
                : new BattleExpressionUI(m_expressBase_go.Clone(m_expressBase_go.Parent));
            bubble.handle = unit.handle;
            m_expressionList.Add(bubble);
            reportLobbyGuide(battle, e.id);
        }
        bubble.control.setData(unit);
        bubble.area = bubble.control.measure();
        bubble.node.Active = follow(bubble);
        return true;
    }

    /// <summary>Moves a bubble over its unit. Returns false if the expression has ended or the unit is gone or out of view.</summary>
    private bool follow(BattleExpressionUI bubble)
    {
        if (LocalPlayer.battle?.unitPool.findActiveUnit(bubble.handle) is not { } unit
            || !HUDCommonUtils.getExpressPosition(this, unit, out var position)
            || !bubble.control.checkData(unit))
            return false;
        bubble.node.LocalPosition = position + getWayOut(bubble.area.Through(Matrix4x4.CreateTranslation(position)));
        bubble.node.Active = true;
        return true;
    }

    /// <summary>Returns the smallest move that brings a bubble out from behind the controls.</summary>
    private Vector3 getWayOut(Area bubble)
    {
        var way = new Vector2(float.PositiveInfinity);
        foreach (var area in m_freeAreas)
            if (bubble.MoveInto(area) is var other && other.LengthSquared() < way.LengthSquared())
                way = other;
        return new Vector3(way, 0);
    }

    private void removeAt(int index)
    {
        m_expressionList[index].node.Active = false;
        m_spares.Push(m_expressionList[index]);
        m_expressionList.RemoveAt(index);
    }

    private sealed class BattleExpressionUI(Node go)
    {
        public readonly Node node = go;
        public readonly HudExpressionControl control = new(go);
        public Handle handle;

        /// <summary>What the bubble covers, around its node.</summary>
        public Area area;
    }
}
