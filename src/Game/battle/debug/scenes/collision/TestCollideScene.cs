/*
 * Runs the collision test scene. The first frame builds the drawing helper and the list of cases,
 * opens the panel that selects one and times the collision test once. After that, each frame moves
 * the circle by the held keys, pushes it out of the wall, clears the old wires and lets the
 * selected case draw, then places the camera above the point it returns. The cases share the
 * circle's position, so it moves whichever of them is shown.
 */
using System.Diagnostics;
using brav.vrk.battle.logic.collide;
using Engine;
using Engine.Input;
using Engine.Stage;
using Engine.Widgets;
using CollideInfo = brav.vrk.battle.logic.collide.CollideInfo;

namespace game.scenes;

/// <summary>Draws tests of the collision primitives, seen from above. W, A, S and D push a circle against a wall.</summary>
public sealed partial class TestCollideScene : Component, IFirstFrame, IFrameStep
{
    private const int BENCHMARK_ROUNDS = 30_000;
    /// <summary>
    /// Case 2 is at index 0 of m_cases, so an index is the case's number less this.
    /// </summary>
    private const int FIRST_CASE = 2;
    private const float CAMERA_HEIGHT = 16;

    private static readonly Bound2D s_unitBox = box(1, 1, angle: 0);
    private static readonly Circle2D s_smallCircle = new(VInt.Half);

    /// <summary>Two rows and two columns of unit boxes around a pocket, in the order in which they are tested.</summary>
    private static readonly VInt2[] s_wall =
    [
        tenths(105, 325), tenths(115, 325), tenths(125, 325), tenths(125, 315), tenths(125, 305), tenths(135, 325), tenths(145, 325),
        tenths(145, 315), tenths(145, 305), tenths(105, 335), tenths(115, 335), tenths(125, 335), tenths(135, 335),
    ];

    [Stored] private Node m_camera;

    /// <summary>
    /// Starts at (13.5, 28.6), under the pocket's opening. The pocket runs from x = 13 to 14,
    /// exactly as wide as the circle.
    /// </summary>
    private VInt2 m_circleCenter = tenths(135, 286);
    private CollideGizmos m_gizmos;

    /// <summary>Each draws a case and returns the point that the camera looks at.</summary>
    private Func<VInt2>[] m_cases;

    private int m_case = 10;

    /// <summary>Pushes the circle out of each box in turn.</summary>
    public static VInt2 doCollideMoveCase7(VInt2 newPos)
    {
        // Each push starts from the result of the one before, so the order of s_wall affects where
        // the circle ends.
        foreach (var center in s_wall)
        {
            if (touch(s_smallCircle, newPos, s_unitBox, center) is { } contact)
                newPos = contact.collidePoint + contact.normal * s_smallCircle.radius;
        }
        return newPos;
    }

    void IFirstFrame.OnFirstFrame()
    {
        m_gizmos = new CollideGizmos(Node.Need<Wires>());
        m_cases = [case2, case3, case4, case5, case6, case7, case8, case9, case10];
        // Opened after m_cases is set, because chooseCase reads its length.
        ToolPanel.Open(chooseCase);
        benchmark();
    }

    void IFrameStep.OnFrame()
    {
        // A held key moves the circle 0.05 per frame, whatever time the frame took. Opposite keys
        // cancel out.
        var step = new VInt2(axis(Key.D, Key.A), axis(Key.W, Key.S)) * (VInt.EN2 * 5);
        m_circleCenter = doCollideMoveCase7(m_circleCenter + step);
        // Must come before the case, whose wires would otherwise be removed or pile up on the old
        // ones.
        m_gizmos.clear();
        m_camera.LocalPosition = CollideGizmos.toWorld(m_cases[m_case - FIRST_CASE]()) with { Y = CAMERA_HEIGHT };
    }

    private static int axis(Key more, Key less) => (Platform.Input.IsHeld(more) ? 1 : 0) - (Platform.Input.IsHeld(less) ? 1 : 0);

    private static VInt2 tenths(int x, int y) => new(x * VInt.EN1, y * VInt.EN1);

    private static VInt2 thousandths(int x, int y) => new(x * VInt.EN3, y * VInt.EN3);

    /// <param name="angle">In degrees.</param>
    private static Bound2D box(int width, int height, int angle) => new(new VInt2(width, height), new Rot(angle * TSMath.Pi / 180));

    /// <summary>
    /// Returns null when the shapes don't touch, so callers can test and unpack the contact in one
    /// pattern.
    /// </summary>
    private static CollideInfo? touch(Circle2D circle, VInt2 circleCenter, Bound2D bound, VInt2 boundCenter)
    {
        var contact = new CollideInfo();
        return CollideHelper.TestCircleAndPolygon(circle, circleCenter, bound, boundCenter, ref contact) ? contact : null;
    }

    private static void benchmark()
    {
        var (circle, circleCenter, bound, boundCenter) = (new Circle2D(VInt.Three), new VInt2(8, 0), box(4, 4, angle: 50), new VInt2(1, 0));
        var clock = Stopwatch.StartNew();
        for (var i = 0; i < BENCHMARK_ROUNDS; i++)
        {
            // The bounds settle this pair: the circle reaches down to x = 5 and the turned box up
            // to about 3.8. The time is therefore that of the bounding test.
            if (AABB.intersects(boundCenter, bound.aabb, circleCenter, circle.aabb))
                touch(circle, circleCenter, bound, boundCenter);
        }
        Log.Info($"passed ms {clock.ElapsedMilliseconds}");
    }

    private void chooseCase(ToolPanel tools)
    {
        var place = new ToolPlace(20, 20, 220, 64);
        for (var number = FIRST_CASE; number < FIRST_CASE + m_cases.Length; number++, place = place.Below())
        {
            // A changed toggle is a click. Clicking the selected case sets the same number again,
            // so one case stays selected.
            if (tools.Toggle($"case {number}", number == m_case, place) != (number == m_case))
                m_case = number;
        }
    }
}
