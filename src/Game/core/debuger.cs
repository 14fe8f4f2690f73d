using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using brav.debug;

namespace brav
{
    /// <summary>
    /// The logging and assertion facade. Messages are dropped without being formatted; their arguments
    /// are checked by the compiler. A failed assertion throws.
    /// </summary>
    public static class debuger
    {
        /// <summary>Lets tests, scripted runs and developers hear warnings and errors. The game itself never subscribes.</summary>
        public static event LogMsg? problemReported;

        public static void log(string message) { }

        public static void log(string format, params ReadOnlySpan<FormatValue> values) { }

        public static void warning(string message) => problemReported?.Invoke(message, LOG_TYPE.LT_WARRING);

        public static void warning(string format, params ReadOnlySpan<FormatValue> values) =>
            problemReported?.Invoke(xstring.get().format(format, values), LOG_TYPE.LT_WARRING);

        public static void error(string message) => problemReported?.Invoke(message, LOG_TYPE.LT_ERROR);

        public static void error(string format, params ReadOnlySpan<FormatValue> values) =>
            problemReported?.Invoke(xstring.get().format(format, values), LOG_TYPE.LT_ERROR);

        public static void assert([DoesNotReturnIf(false)] bool condition) => DebugUtils.Assert(condition, "");

        public static void assert([DoesNotReturnIf(false)] bool condition, string message) =>
            DebugUtils.Assert(condition, message);

        public static void assert(
            [DoesNotReturnIf(false)] bool condition,
            [InterpolatedStringHandlerArgument(nameof(condition))] ref AssertMessage message)
        {
            if (!condition)
                DebugUtils.Assert(condition, message.toText());
        }

        public static void addListener(LogMsg listener) => DebugUtils.LogListeners += listener;

        public static void removeListener(LogMsg listener) => DebugUtils.LogListeners -= listener;

        public static class DebugUtils
        {
            /// <summary>Listeners may come and go on any thread; nothing is ever sent to them.</summary>
#pragma warning disable CS0067
            public static event LogMsg? LogListeners;
#pragma warning restore CS0067

            public static void Log(string message) { }

            public static void LogWarning(string message) { }

            public static void LogError(string message) { }

            public static void Assert(bool condition) { }

            public static void Assert([DoesNotReturnIf(false)] bool condition, string message)
            {
                if (!condition)
                    throw new Exception(message);
            }
        }
    }
}

namespace brav.debug
{
    public enum LOG_TYPE
    {
        LT_LOG,
        LT_WARRING,
        LT_ERROR,
        LT_COUNT,
    }

    public delegate void LogMsg(string message, LOG_TYPE type);
}
