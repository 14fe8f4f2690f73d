namespace brav.debug.profile;

/// <summary>The trace files of <see cref="ProfileModule"/>.</summary>
public enum PROFILE_TYPE
{
    PT_LOG,
    PT_RUNTIME,
    PT_PERFORM,
    PT_FREME_TCP,
    PT_FREME_UDP,
    PT_CLIENTLOG,
    PT_COUNT,
}

/// <summary>The records of the binary profile.</summary>
public enum PROFILE_BINLOG_TYPE : ushort
{
    PBT_0,

    /// <summary>A rendered frame.</summary>
    PBT_1,

    /// <summary>A frame was announced by TCP.</summary>
    PBT_2,

    /// <summary>A frame was announced by UDP or in single-player mode.</summary>
    PBT_3,

    /// <summary>A logic frame has run.</summary>
    PBT_4,
    PBT_5_BATTLESTART,
    PBT_6_JITTER_RESET_STARTTIME,
    PBT_7_GC,
    PBT_8_MOVE_LOGIC,
    PBT_9_MOVE_PERFORM,
}
