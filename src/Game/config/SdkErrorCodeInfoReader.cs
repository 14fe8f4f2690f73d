namespace brav.vrk.common.etc;

/// <summary>The texts for the error codes of the account service.</summary>
public sealed class SdkErrorCodeInfoReader : Module<SdkErrorCodeInfoReader>
{
    [Pending]
    public string getTextByErrorCode(int errorCode) => "未知错误";
}
