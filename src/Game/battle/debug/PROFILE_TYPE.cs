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
