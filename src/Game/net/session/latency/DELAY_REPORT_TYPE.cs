public static partial class ProtoC
{
    /// <summary>
    /// Goes with the step number into a delay report.
    /// </summary>
    public enum DELAY_REPORT_TYPE : byte
    {
        DRT_REQ,
        DRT_ACK,
    }
}
