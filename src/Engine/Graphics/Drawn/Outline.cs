/*
 * Turns the text of an SVG path into contours of straight segments and feeds them to a rasteriser
 * under a given transform. Parse runs a Reader over the text; the reader tracks the pen, the
 * contour's start and the last control point, and appends to the outline's contours as it goes.
 * Curves and arcs are cut into chords during parsing, so Trace only transforms points, and a
 * larger drawing gets no more chords.
 */
using System.Globalization;
using System.Numerics;
using Engine.Text;

namespace Engine.Graphics.Drawn;

/// <summary>A shape of lines and curves, parsed from an SVG path.</summary>
internal sealed class Outline
{
    /// <summary>The square that icons are drawn in.</summary>
    public const float Side = 512;

    /// <summary>
    /// The chords of one curve; an arc gets twice as many, so each covers less than 18 degrees.
    /// </summary>
    private const int BendSteps = 10;

    private readonly List<List<Vector2>> _contours = [];

    /// <exception cref="FormatException">The path is malformed.</exception>
    public static Outline Parse(ReadOnlySpan<char> path)
    {
        var outline = new Outline();
        new Reader(path, outline).Read();
        return outline;
    }

    public void Trace(in Matrix3x2 transform, GlyphRasteriser into)
    {
        foreach (var contour in _contours)
        {
            var points = into.RentPoints(contour.Count);
            for (var i = 0; i < points.Length; i++)
                points[i] = new OutlinePoint { Position = Vector2.Transform(contour[i], transform), OnCurve = true };
            into.AddContour(points);
        }
    }

    private ref struct Reader(ReadOnlySpan<char> path, Outline outline)
    {
        private ReadOnlySpan<char> _rest = path;
        /// <summary>
        /// After a move or a close, this is the same list that the outline holds last, so adding a
        /// point extends that contour.
        /// </summary>
        private List<Vector2> _points = [];
        private Vector2 _pen, _start, _control;
        private char _before;

        public void Read()
        {
            // Numbers before any letter count as an absolute move. A command stays in force for
            // further numbers: "M0 0 5 5" moves to (0, 0), then draws a line to (5, 5).
            var command = 'M';
            while (SkipBlanks())
            {
                if (char.IsAsciiLetter(_rest[0]))
                {
                    command = _rest[0];
                    _rest = _rest[1..];
                }
                Run(command);
                _before = char.ToUpperInvariant(command);
                // Further points after a move are lines.
                command = command switch { 'M' => 'L', 'm' => 'l', _ => command };
            }
        }

        private void Run(char command)
        {
            // Read once per command, so that all points of a relative curve share the pen's old
            // position as their base.
            var from = char.IsAsciiLetterLower(command) ? _pen : Vector2.Zero;
            switch (char.ToUpperInvariant(command))
            {
                case 'M':
                    _start = _pen = from + Point();
                    outline._contours.Add(_points = [_pen]);
                    break;
                case 'L': LineTo(from + Point()); break;
                case 'H': LineTo(new Vector2(from.X + Number(), _pen.Y)); break;
                case 'V': LineTo(new Vector2(_pen.X, from.Y + Number())); break;
                case 'C': BendTo(from + Point(), from + Point(), from + Point()); break;
                // Mirrors the last control point through the pen for a smooth join: pen (10, 0)
                // and control (8, 3) give (12, -3). After other commands _control is out of date,
                // so the pen serves instead.
                case 'S': BendTo(_before is 'C' or 'S' ? 2 * _pen - _control : _pen, from + Point(), from + Point()); break;
                case 'Q': BendTo(from + Point(), from + Point()); break;
                case 'T': BendTo(_before is 'Q' or 'T' ? 2 * _pen - _control : _pen, from + Point()); break;
                case 'A': ArcTo(Point(), Number(), Flag(), Flag(), from + Point()); break;
                case 'Z':
                    _pen = _start;
                    // Drawing may go on after a close without a move, so a new contour opens at
                    // the old start.
                    outline._contours.Add(_points = [_pen]);
                    break;
                default: throw new FormatException($"A path can't contain '{command}'.");
            }
        }

        private void LineTo(Vector2 point) => _points.Add(_pen = point);

        private void BendTo(Vector2 control, Vector2 end)
        {
            var start = _pen;
            // The equivalent cubic curve. That overload stores its own second control point, so
            // the quadratic one must be stored afterwards for a following T.
            BendTo(start + (control - start) * 2 / 3, end + (control - end) * 2 / 3, end);
            _control = control;
        }

        private void BendTo(Vector2 first, Vector2 second, Vector2 end)
        {
            var start = _pen;
            for (var i = 1; i <= BendSteps; i++)
            {
                var t = i / (float)BendSteps;
                var u = 1 - t;
                LineTo(u * u * u * start + 3 * u * u * t * first + 3 * u * t * t * second + t * t * t * end);
            }
            _control = second;
        }

        private void ArcTo(Vector2 radius, float degrees, bool isLarge, bool isClockwise, Vector2 end)
        {
            var start = _pen;
            radius = Vector2.Abs(radius);
            // A zero radius would divide by zero below, and equal ends have no bisector.
            if (radius.X == 0 || radius.Y == 0 || start == end)
            {
                LineTo(end);
                return;
            }
            // In the space where the ellipse is a unit circle, its centre lies on the bisector of the two points.
            var toCircle = Matrix3x2.CreateRotation(-float.DegreesToRadians(degrees)) * Matrix3x2.CreateScale(Vector2.One / radius);
            var (a, b) = (Vector2.Transform(start, toCircle), Vector2.Transform(end, toCircle));
            var half = (b - a) / 2;
            // Radii too small to reach both ends grow: ends 4 apart in circle space give a half
            // length of 2, so the circle's radius becomes 2, the height 0 and the centre the
            // midpoint.
            var tooFar = Math.Max(half.Length(), 1);
            var height = MathF.Sqrt(Math.Max(tooFar * tooFar - half.LengthSquared(), 0));
            var side = new Vector2(-half.Y, half.X) / half.Length();
            // From a = (0, 0) to b = (1, 1), a small clockwise arc has its centre at (0, 1) and
            // turns 90 degrees; a large clockwise one has it at (1, 0) and turns 270.
            var center = (a + b) / 2 + side * (isLarge == isClockwise ? -height : height);
            var from = MathF.Atan2(a.Y - center.Y, a.X - center.X);
            var turn = MathF.Atan2(b.Y - center.Y, b.X - center.X) - from;
            if (isClockwise && turn < 0)
                turn += MathF.Tau;
            else if (!isClockwise && turn > 0)
                turn -= MathF.Tau;

            Matrix3x2.Invert(toCircle, out var back);
            for (var i = 1; i < BendSteps * 2; i++)
            {
                var (sin, cos) = MathF.SinCos(from + turn * i / (BendSteps * 2));
                LineTo(Vector2.Transform(center + new Vector2(cos, sin) * tooFar, back));
            }
            LineTo(end);
        }

        private Vector2 Point() => new(Number(), Number());

        /// <summary>Flags are single digits and need no separator.</summary>
        private bool Flag()
        {
            SkipBlanks();
            var flag = _rest[0] == '1';
            _rest = _rest[1..];
            return flag;
        }

        /// <summary>
        /// Stops at the first character that can't continue the number, since separators are
        /// optional: "1.5.5-2" yields 1.5, 0.5 and -2, while "1e-5" keeps its sign. If no number is
        /// there, the parse throws FormatException.
        /// </summary>
        private float Number()
        {
            SkipBlanks();
            var end = 0;
            var hasDot = false;
            for (; end < _rest.Length; end++)
            {
                var c = _rest[end];
                var isSign = c is '-' or '+' && (end == 0 || _rest[end - 1] is 'e' or 'E');
                var isFirstDot = c == '.' && !hasDot;
                hasDot |= isFirstDot;
                if (!char.IsAsciiDigit(c) && !isSign && !isFirstDot && !(c is 'e' or 'E' && end > 0))
                    break;
            }
            var number = float.Parse(_rest[..end], NumberStyles.Float, CultureInfo.InvariantCulture);
            _rest = _rest[end..];
            return number;
        }

        private bool SkipBlanks()
        {
            _rest = _rest.TrimStart(" ,\n\r\t");
            return !_rest.IsEmpty;
        }
    }
}
