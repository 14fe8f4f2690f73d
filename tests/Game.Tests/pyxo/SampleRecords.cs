global using static Game.Tests.pyxo.SampleRecords;
using lumo.pyxo;

namespace Game.Tests.pyxo;

public static partial class SampleRecords
{
    public enum UNION_KIND { FIRST, SECOND }

    [Message(9001)]
    public partial class P_XX_Everything_Ack
    {
        [EndsUnless(0)] public ushort code;
        public int id;
        public UNION_KIND kind;
        public string name;
        public List<int> numbers;
        public PyxoArray<Part> parts;
        [Body(nameof(kind))] public BODY body;
        [NotOnWire] public object local;

        public class BODY
        {
            [Case(UNION_KIND.FIRST)] public Part first;
            [Case(UNION_KIND.SECOND)] public Part second;
        }
    }

    [Record]
    public partial class Part
    {
        public int value;
    }
}
