namespace LocalServer.Game.Conversations;

/// <summary>Receives a player's archive of battle logs, and stores it as <c>uploads/USERID.zip</c> in the data folder.</summary>
[Conversation]
public static class UploadConversation
{
    private const int MaxSize = 64 * 1024 * 1024;

    /// <summary>The client's file name is ignored, so that it can't choose the path.</summary>
    public static P_SC_UploadFile_Ack Begin(User user, P_CS_UploadFile_Req request)
    {
        Refusal.If(user.Game.DataFolder == null || request.size is < 0 or > MaxSize || request.offset != 0);
        var upload = user.Connection!.Memory<Upload>();
        upload.Size = request.size;
        upload.Bytes.Clear();
        return new();
    }

    public static void Append(User user, P_CS_UploadFileData_Ntf chunk)
    {
        var upload = user.Connection!.Memory<Upload>();
        Refusal.If(upload.Size == 0 || upload.Bytes.Count + chunk.data.m_buff.Length > upload.Size);
        upload.Bytes.AddRange(chunk.data.m_buff);
        if (upload.Bytes.Count == upload.Size)
        {
            var folder = Directory.CreateDirectory(Path.Combine(user.Game.DataFolder!, "uploads"));
            File.WriteAllBytes(Path.Combine(folder.FullName, $"{user.ID}.zip"), [.. upload.Bytes]);
        }
        user.Send(new P_SC_UploadFileDataComfirm_Ntf { size = upload.Bytes.Count });
    }

    private sealed class Upload
    {
        public int Size { get; set; }

        public List<byte> Bytes { get; } = [];
    }
}
