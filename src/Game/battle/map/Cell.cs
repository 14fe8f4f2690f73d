namespace brav.vrk.battle.logic.map;

/// <summary>A square of a battle's map.</summary>
[Record]
public partial class Cell
{
    private int m_x;
    private int m_y;

    public int getX() => m_x;

    public int getY() => m_y;
}
