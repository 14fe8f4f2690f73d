// What a hero's arrival and the server's updates need of the growth systems.
public static partial class ProtoC
{
    public partial class MopanControl
    {
        [Pending]
        public void load(List<MopanCell> cells) { }

        [Pending]
        public void resetGem() { }

        [Pending]
        public OrderedDictionary<string, MopanCell> getCells() => [];

        [Pending]
        public bool setMokuai(Mokuai? block, byte x, byte y) => false;
    }
}
