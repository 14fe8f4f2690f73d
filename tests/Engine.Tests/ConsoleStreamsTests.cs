/*
 * Makes the error output fail on purpose and checks that writing to it after
 * ConsoleStreams.Prepare throws nothing.
 */
namespace Engine.Tests;

public class ConsoleStreamsTests
{
    [Fact]
    public void A_program_survives_a_full_disk_behind_its_outputs()
    {
        var (output, error) = (Console.Out, Console.Error);
        // Linux refuses writes to this device as if the disk were full; without buffers the
        // failure comes at once.
        using var full = new StreamWriter(new FileStream("/dev/full", FileMode.Open, FileAccess.Write, FileShare.Write, bufferSize: 0)) { AutoFlush = true };
        try
        {
            Console.SetError(full);
            ConsoleStreams.Prepare();
            Console.Error.WriteLine("A warning.");
        }
        finally
        {
            Console.SetOut(output);
            Console.SetError(error);
        }
    }
}
