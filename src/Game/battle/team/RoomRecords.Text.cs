public static partial class ProtoC
{
    public partial class RoomDetailData
    {
        /// <summary>The text goes to the log, so it only says whether there is a password.</summary>
        public override string ToString() =>
            $"raidType: {instanceType}\nraidID: {instanceID}\nroomName: {roomName}\nroomID: {roomID}\n"
            + $"password: {(string.IsNullOrEmpty(passWord) ? "" : "***")}\ncharList: \n{string.Join('\n', charList)}";
    }

    public partial class RoomCharacterData
    {
        public bool isReady => (ROOMSTATE)state == ROOMSTATE.RS_READY;

        public override string ToString() =>
            $"{{index: {index}, charID: {charData.userID}, , state: {(ROOMSTATE)state}, {(roomOwner ? " owner" : "")}}}";
    }
}
