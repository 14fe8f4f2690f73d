using System.Diagnostics.CodeAnalysis;

namespace lumo.math;

[SuppressMessage("Determinism", "DET001", Justification = "For presentation.")]
public static class GeneralMath
{
    public static float Square(float f) => f * f;
}
