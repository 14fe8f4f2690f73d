namespace lumo.math;

public static class GeneralMath
{
    public static float Square(float f) => f * f;
}
