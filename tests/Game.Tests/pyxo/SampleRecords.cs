/*
 * Supplies the records that the codec tests write and read. Fields go on the wire in the order of
 * their declaration, so moving, adding or retyping one changes the bytes that RecordTests expects.
 * Attributes make a field depend on one declared before it, which is already known when the later
 * one is read.
 */
using lumo.math;
using lumo.pyxo;

/// <summary>Records with every kind of field.</summary>
public static partial class SampleRecords
{
    public enum SAMPLE_KIND { NONE, PART, NUMBER, OTHER_NUMBER }

    [Message(9001)]
    public partial class P_XX_Sample_Ack
    {
        public int complain;
        /// <summary>
        /// Any value but 0 ends the record here, for writing and for reading.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public bool flag;
        public SAMPLE_KIND kind;
        public VInt2 place;
        public ProtoC.UNIT_TYPE unitType;
        public string @event;
        public UTF8String message;
        /// <summary>
        /// The kind selects which field of BODY is written. NONE has no case there and adds no
        /// bytes.
        /// </summary>
        [Body(nameof(kind))] public BODY body;
        [OnlyWhen(nameof(flag), true)] public int whenFlag;
        [OnlyUnless(nameof(kind), SAMPLE_KIND.NONE)] public short unlessNone;
        public Handle handle;
        [NotOnWire] public object local;

        public class BODY
        {
            [Case(SAMPLE_KIND.PART)] public Part part;
            /// <summary>
            /// Two kinds share this field, so the kind must be kept to tell them apart.
            /// </summary>
            [Case(SAMPLE_KIND.NUMBER), Case(SAMPLE_KIND.OTHER_NUMBER)] public int number;
        }
    }

    public partial class P_XX_Sample_Ack
    {
        /// <summary>
        /// Not on the wire: the expected bytes end with the handle.
        /// </summary>
        public long cache;
    }

    [Record]
    public partial class Part
    {
        public byte value;
    }

    [Record]
    public partial class DerivedPart : Part
    {
        /// <summary>
        /// Follows the inherited value, so 1 and 2 become 01 02.
        /// </summary>
        public byte more;
    }

    [Record]
    public partial struct ValuePart
    {
        public byte weight;
        public byte index;
    }

    [Record]
    public partial class Containers
    {
        public List<int> numbers;
        public List<bool> flags;
        public List<string> texts;
        public LinkedList<ushort> linked;
        public PyxoArray<int> array;
        public List<Part> parts;
        public PyxoArray<Part> partArray;
        public List<ValuePart> values;
        public FLinkedList<Part> partList = new();
        public Pool<Part> pool = new();
        public LIST<Part> wrapped = new([]);
        public TinyBinary blob = new() { m_buff = [] };
    }

    [Record]
    public partial class Tree
    {
        /// <summary>
        /// A record that contains itself, so the input decides how deep loading goes.
        /// </summary>
        public List<Tree> branches;
    }

    /// <summary>Has a hand-written dump and load; the rest is generated.</summary>
    [Record]
    public partial class ByHand
    {
        public int value;

        public void dump(Message message) => message.pack((byte)value);

        public void load(Message message)
        {
            // Reads into a byte because dump wrote a single one; unpacking into the int would take
            // four.
            byte small = 0;
            message.unpack(ref small);
            value = small;
        }
    }
}
