using Assets.SarvidoSdk.Bean;

/// <summary>Shows the failures that the account service reports in its callbacks.</summary>
public static class CallbackUtil
{
    private const int SUCCESS = 1;

    public static void showToast(string data)
    {
        if (int.TryParse(BaseBean.read<BaseBean>(data)?.status, out var status) && status != SUCCESS)
            ToastModule.getInstance().show(SdkErrorCodeInfoReader.getInstance().getTextByErrorCode(status), ToastLocation.Mid, ToastLength.Short);
    }
}
