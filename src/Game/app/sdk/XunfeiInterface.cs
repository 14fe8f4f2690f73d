namespace sdk;

/// <summary>
/// Speech recognition. Only phones have this service, and it must be initialised with the identifier
/// that the vendor has for the game; without that every operation does nothing.
/// </summary>
public static class XunfeiInterface
{
    private const string JAVA_CLASS = "com.kelmor.xf.XunfeiRec";

    private static PhoneClass m_recognizer = new(JAVA_CLASS);
    private static bool m_inited;

    public enum SPEECHTYPE : byte
    {
        /// <summary>The service shows a dialog of its own.</summary>
        UI,
        NO_UI,
    }

    public static void init(string appId)
    {
        m_recognizer = new PhoneClass(JAVA_CLASS);
        m_recognizer.call("init", Phone.current?.activity, appId);
        m_inited = true;
    }

    public static bool isInited() => m_inited;

    public static void startRecognize(SPEECHTYPE type) => call("startRecognize", (byte)type);

    /// <summary>Ends the recording; its text follows.</summary>
    public static void stopRecognize() => call("stopRecognize");

    public static void cancelRecognize() => call("cancelRecognize");

    /// <summary>The input volume.</summary>
    public static int volume() => m_inited ? m_recognizer.call<int>("volume") : 0;

    /// <summary>1 when there is a result.</summary>
    public static byte checkState() => m_inited ? m_recognizer.call<byte>("checkState") : (byte)0;

    public static string getResult() => (m_inited ? m_recognizer.call<string>("getResult") : null) ?? "";

    public static void onDestroy() => call("onDestroy");

    private static void call(string method, params IReadOnlyList<object?> arguments)
    {
        if (m_inited)
            m_recognizer.call(method, arguments);
    }
}
