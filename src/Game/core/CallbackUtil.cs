using System.Text.Json;
using Assets.SarvidoSdk.Bean;
using brav.vrk.common.etc;

/// <summary>Shows the failures that the account service reports in its callbacks.</summary>
public static class CallbackUtil
{
    private const int SUCCESS = 1;

    public static void showToast(string data)
    {
        if (int.TryParse(readBean(data)?.status, out var status) && status != SUCCESS)
            ToastModule.getInstance().show(SdkErrorCodeInfoReader.getInstance().getTextByErrorCode(status), ToastLocation.Mid, ToastLength.Short);
    }

    private static BaseBean? readBean(string data)
    {
        try
        {
            return JsonSerializer.Deserialize<BaseBean>(data);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
