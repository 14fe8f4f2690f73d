using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using brav.debug;

namespace brav
{
    /// <summary>
    /// The logging and assertion facade. A message is only formatted if somebody listens; its arguments are checked by the
    /// compiler. A failed assertion throws.
    /// </summary>
    public static class debuger
    {
        /// <summary>Lets the program and its tests hear warnings and errors. The game itself never subscribes.</summary>
        public static event LogMsg? problemReported;

        public static void log(string message) => DebugUtils.Log(message);

        public static void log(string format, params ReadOnlySpan<FormatValue> values)
        {
            if (DebugUtils.hasListeners)
                DebugUtils.Log(xstring.get().format(format, values));
        }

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
            /// <summary>Receive what is logged, such as the output of the console's words. They may come and go on any thread.</summary>
            public static event LogMsg? LogListeners;

            public static bool hasListeners => LogListeners != null;

            public static void Log(string message) => LogListeners?.Invoke(message, LOG_TYPE.LT_LOG);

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
