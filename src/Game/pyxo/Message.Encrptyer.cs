using System.Text;

namespace lumo.pyxo;

public partial class Message
{
    public static class Encrptyer
    {
        /// <summary>Obfuscates the bodies of frames. Applying it twice restores them.</summary>
        public static class XOR
        {
            /// <summary>The key that client and server share, set when the program is built. Without it bodies stay plain.</summary>
            public static readonly string keystring = AppContext.GetData("MessageKey") as string ?? "";

            private static readonly byte[] key = Encoding.ASCII.GetBytes(keystring);

            public static void encode(Message message)
            {
                if (key.Length == 0)
                    return;
                byte[] buffer = message.getCacheData(out int index);
                int next = 0;
                foreach (ref byte value in buffer.AsSpan(index, message.getSize())[Types.NETWORK_MSG_HEADER..])
                {
                    value ^= key[next];
                    if (++next == key.Length)
                        next = 0;
                }
            }
        }
    }
}
