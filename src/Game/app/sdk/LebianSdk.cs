namespace sdk;

/// <summary>Fetches resources that the installed package lacks, in the background. Only phones have this service.</summary>
public abstract class LebianSdk
{
    private static LebianSdk? g_instance;

    public static LebianSdk Instance
    {
        get => g_instance ??= Phone.current != null ? new LebianSdkAndroid() : new LebianSdkDefault();
        internal set => g_instance = value;
    }

    /// <summary>Fetches everything that is missing.</summary>
    public abstract void downloadFullRes();

    public abstract void openDownload();

    public abstract void closeDownload();
}

public sealed class LebianSdkAndroid : LebianSdk
{
    private readonly PhoneClass m_agent = new("com.excelliance.assetsonly.LebianSdk");

    public override void downloadFullRes() => call("downloadFullRes");

    public override void openDownload() => call("openDownload");

    public override void closeDownload() => call("closeDownload");

    private void call(string method) => m_agent.call(method, Phone.current?.activity);
}

/// <summary>The whole game is there already.</summary>
public sealed class LebianSdkDefault : LebianSdk
{
    public override void downloadFullRes() { }

    public override void openDownload() { }

    public override void closeDownload() { }
}
