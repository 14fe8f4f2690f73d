public static partial class ProtoC
{
    [Record]
    public partial class InstanceData
    {
        public uint instanceID;
        public uint level;
    }

    [Record]
    public partial class InstanceRoomData
    {
        public int id;
        public int instanceID;
        public byte state;
        public string address;
        [Secret] public string password;
        public int serverID;
        public List<InstanceRoomDetailData> datas;
    }

    [Record]
    public partial class InstanceRoomDetailData
    {
        public int userID;
        public byte state;
        public bool owner;
    }

    [Record]
    public partial class InstanceUserData
    {
        public int userID;
        public UTF8String nickname;
    }
}
