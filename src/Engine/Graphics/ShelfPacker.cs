/*
 * Places rectangles from left to right on shelves stacked from row 0. TryPlace picks the lowest
 * shelf that suits, or opens one exactly as high as the rectangle; space is never given back.
 */
namespace Engine.Graphics;

/// <summary>Packs small rectangles into a large one, in rows of similar height.</summary>
public sealed class ShelfPacker(int width, int height)
{
    private readonly List<Shelf> _shelves = [];
    private int _top;

    public bool TryPlace(int w, int h, out int x, out int y)
    {
        x = y = 0;
        if (w > width || h > height)
            return false;
        var best = -1;
        for (var i = 0; i < _shelves.Count; i++)
        {
            var shelf = _shelves[i];
            // Limits wasted height: h = 20 accepts shelves from 20 to 20 + 5 + 2 = 27.
            var fits = h <= shelf.Height && shelf.Height <= h + h / 4 + 2 && shelf.Used + w <= width;
            if (fits && (best < 0 || shelf.Height < _shelves[best].Height))
                best = i;
        }
        if (best < 0)
        {
            if (_top + h > height)
                return false;
            _shelves.Add(new Shelf(_top, h, 0));
            _top += h;
            best = _shelves.Count - 1;
        }
        var chosen = _shelves[best];
        (x, y) = (chosen.Used, chosen.Top);
        // Shelf is a value type, so the changed copy must be stored back.
        _shelves[best] = chosen with { Used = chosen.Used + w };
        return true;
    }

    private readonly record struct Shelf(int Top, int Height, int Used);
}
