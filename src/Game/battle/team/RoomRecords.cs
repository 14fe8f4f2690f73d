public static partial class ProtoC
{
    [Record]
    public partial class RoomData
    {
        public string roomName;
        public int roomID;
        public int charCount;
        public bool hasPassWord;
    }

    [Record]
    public partial class RoomDetailData
    {
        public byte instanceType; // DIFFICULTY_TYPE
        public string roomName;
        public int roomID;
        [Secret] public string passWord;
        public bool roomState;
        public int instanceID;
        public List<RoomCharacterData> charList;
    }

    [Record]
    public partial class RoomCharacterData
    {
        public int index;
        public byte state; // ROOMSTATE
        public bool roomOwner;
        public Handle charHandle;
        public Handle serverHandle;
        public CharacterDataDetail charData;
    }

    public enum ROOMSTATE : byte
    {
        RS_ENTER,
        RS_READY,
    }
}
