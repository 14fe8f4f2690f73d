namespace brav.vrk.battle.core;

/// <summary>Unit sizes in cells. Values from 100 on encode the rows and columns of a rectangle.</summary>
public static class UNIT_VOLUME_DEF
{
    public const int NORMAL = 1;
    public const int MEDIUM = 4;
    public const int BIG = 9;
    public const int HUGE = 25;
    public const int SEVEN = 49;
    public const int NINE = 81;
    public const int SP = 99;
    public const int RECTANGLE = 100;

    public static (int width, int height) getSides(int rectangle) => (rectangle % RECTANGLE, rectangle / RECTANGLE);
}
