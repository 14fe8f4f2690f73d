namespace brav.vrk.battle.logic.map;

// Logs for finding differences between clients.
public sealed partial class Map
{
    /// <summary>The spacing of the marks in a drawing, in cells.</summary>
    private const int RULER = 40;

    private StreamWriter? sw;

    /// <summary>Adds to the map's log if the battle writes logs.</summary>
    public void appendLog(string format, params ReadOnlySpan<FormatValue> args)
    {
        Battle? battle = BattleModule.getInstance().getBattle();
        if (battle is { writeLogFlag: false })
            return;
        sw ??= battle?.openLogFile("", "map");
        sw?.Write(xstring.get().format(format, args));
    }

    /// <summary>Adds a line that begins with the number of the frame.</summary>
    public void addLog(string format, params ReadOnlySpan<FormatValue> args)
    {
        if (BattleModule.getInstance().getBattle() is not { writeLogFlag: true } battle)
            return;
        appendLog("[L{0:D4}]\t", battle.frame.currentFrame);
        appendLog(format, args);
        appendLog("\n");
        sw?.Flush();
    }

    /// <summary>Closes the log; the next line opens it again.</summary>
    public void resetLog()
    {
        sw?.Dispose();
        sw = null;
    }

    /// <summary>Lists who blocks which cell, and draws the map.</summary>
    public void saveMapInfo()
    {
        for (int x = 0; x < m_xLimit; x++)
        {
            bool isEmpty = true;
            for (int y = 0; y < m_yLimit; y++)
            {
                if (m_cells[x, y].getCellUnit() is not { } unit)
                    continue;
                if (isEmpty)
                    appendLog("line:{0}\t", x);
                appendLog("{0}:{1}", y, unit.ToString());
                isEmpty = false;
            }
            if (!isEmpty)
                appendLog("\n");
        }
        drawMap();
    }

    /// <summary>Writes the map as it is now into a file of its own: a line for each x, a letter for each cell.</summary>
    public void drawMap()
    {
        if (BattleModule.getInstance().getBattle() is not { } battle)
            return;

        resetLog();
        using StreamWriter? drawing = battle.openLogFile("", $"map_draw.{battle.frame.currentFrame}");
        if (drawing == null)
            return;
        for (int x = 0; x < m_xLimit; x++)
        {
            if (x > 0 && x % RULER == 0)
                drawing.Write(new string('-', m_yLimit) + "\n");
            for (int y = 0; y < m_yLimit; y++)
            {
                drawing.Write(draw(m_cells[x, y], battle));
                if ((y + 1) % RULER == 0)
                    drawing.Write('|');
            }
            drawing.Write('\n');
        }
    }

    /// <summary>Units that block a cell have a capital letter.</summary>
    private static string draw(Cell cell, Battle battle)
    {
        if (cell.getCellUnit() is { } blocker)
            return letterOf(blocker);
        return cell.getNoCollideCount() > 0 && battle.unitPool.findActiveUnit(cell.getNoCollideList()![0]) is { } unit
            ? letterOf(unit).ToLowerInvariant()
            : " ";
    }

    private static string letterOf(BattleUnit unit) => (UNIT_TYPE)unit.type switch
    {
        UNIT_TYPE.HT_HERO => "H",
        UNIT_TYPE.HT_WILDLING => "M",
        UNIT_TYPE.HT_CONSTRUCT => unit is Wall ? "x" : unit is LowWall ? "o" : "",
        UNIT_TYPE.HT_BULLET => "b",
        UNIT_TYPE.HT_EVENT => "E",
        UNIT_TYPE.HT_ITEM => "i",
        UNIT_TYPE.HT_ALTAR_TAOISMCOMPASS => "T",
        UNIT_TYPE.HT_CORPSE => "C",
        UNIT_TYPE.HT_ALTAR_SOUL => "S",
        UNIT_TYPE.HT_ALTAR_CURSE => "Z",
        _ => "?",
    };
}
