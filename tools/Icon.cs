#:project ../src/Engine/Engine.csproj
// Draws the icon of the program and its window. Run it from the repository's folder: dotnet run tools/Icon.cs
using Engine.Graphics;
using Engine.Graphics.Drawn;

const int HeadLength = 6;
const int EntryLength = 16;

int[] sides = [16, 24, 32, 48, 64, 256];
var icons = File.ReadAllText("content/UI/Icons.icons");
var pictures = sides.Select(Draw).ToList();
using var file = new BinaryWriter(File.Create("src/Client/Client.ico"));
file.Write((short)0);
file.Write((short)1); // an icon, not a cursor
file.Write((short)sides.Length);
var start = HeadLength + EntryLength * sides.Length;
for (var i = 0; i < sides.Length; i++)
{
    file.Write((byte)sides[i]); // 0 stands for 256
    file.Write((byte)sides[i]);
    file.Write((short)0);
    file.Write((short)1);
    file.Write((short)32); // bits of a pixel
    file.Write(pictures[i].Length);
    file.Write(start);
    start += pictures[i].Length;
}
pictures.ForEach(file.Write);

byte[] Draw(int side)
{
    // In small pictures the lamp takes the whole height, and its flame needs a dark background.
    var isSmall = side < 48;
    var unit = side / 64f;
    List<string> layers =
    [
        $"box: radius={12 * unit} fill=#3A2A34..#17101A",
        $"icon: name=lantern-flame inset={(isSmall ? 0 : 7 * unit)} fill=#FFF0C8..#F8B04C..#E8803A",
    ];
    if (!isSmall)
    {
        layers.Insert(1, $"box: inset={4 * unit} radius={side} style=radial+inside fill=#FF9A3CC0..#FF7A2050..#FF7A2000");
        layers.Add($"line: radius={12 * unit} width={1.5f * unit} fill=#E8C88A..#8A6234");
    }
    using var picture = new MemoryStream();
    Png.Write(DrawnPicture.Draw(side, side, layers, icons)!, picture);
    return picture.ToArray();
}
