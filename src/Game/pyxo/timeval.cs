namespace lumo.pyxo;

/// <summary>A moment as whole seconds since 1970-01-01 UTC and the microseconds within that second.</summary>
public struct timeval
{
    public int tv_sec;
    public int tv_usec;
}
