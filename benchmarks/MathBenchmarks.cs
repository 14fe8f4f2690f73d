/*
 * Runs each operation of the fixed-point type over 1,024 values, and the floating-point
 * counterpart over the same values as the baseline. Setup fills both arrays once, and the
 * benchmarks only read them. Each benchmark adds its results up and returns the sum, because the
 * compiler could otherwise drop the unused calculations. That addition is part of the measured
 * time on both sides.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Configs;
using lumo.math;

namespace Benchmarks;

/// <summary>
/// Battle numbers against double, the ratio's base, on the same values. Measured on a recent x64 processor: multiply 2,
/// divide 2.7, square root 1.2, sine 0.4, vector length 1.5, normalise 0.6 (against single precision).
/// </summary>
[InProcess, WarmupCount(12), IterationCount(5), IterationTime(50)]
[MemoryDiagnoser]
[GroupBenchmarksBy(BenchmarkLogicalGroupRule.ByCategory)]
[CategoriesColumn]
[HideColumns("Error", "StdDev", "RatioSD", "Gen0", "Gen1", "Median")]
public class MathBenchmarks
{
    private const int COUNT = 1024;

    /// <summary>
    /// Two elements more than COUNT, because the vector benchmarks read up to i + 2: the last
    /// round, 1023, reaches index 1025.
    /// </summary>
    private readonly VInt[] fixedValues = new VInt[COUNT + 2];
    private readonly double[] doubles = new double[COUNT + 2];

    [GlobalSetup]
    public void Setup()
    {
        // The fixed seed gives the same sequence on each run, so results can be compared.
        var random = new Random(1);
        for (int i = 0; i < fixedValues.Length; i++)
        {
            // From a hundredth of ONE up to, but not including, a hundred times ONE. All values
            // are positive, so no division meets a zero and no square root a negative number.
            fixedValues[i] = VInt.FromRaw(random.NextInt64(VInt.ONE / 100, 100 * VInt.ONE));
            // Converted from the fixed-point value and not drawn separately, so both sides
            // calculate with the same numbers.
            doubles[i] = fixedValues[i].AsDouble();
        }
    }

    /// <summary>
    /// OperationsPerInvoke divides the time of a call by 1,024, so the result stands for one
    /// multiplication with its share of the loop.
    /// </summary>
    [Benchmark(OperationsPerInvoke = COUNT), BenchmarkCategory("multiply")]
    public VInt Multiply()
    {
        VInt sum = default;
        // Pairs each value with the next one. A product stays below 100 * 100, and the sum of all
        // therefore below 10,240,000.
        for (int i = 0; i < COUNT; i++)
            sum += fixedValues[i] * fixedValues[i + 1];
        return sum;
    }

    [Benchmark(Baseline = true, OperationsPerInvoke = COUNT), BenchmarkCategory("multiply")]
    public double MultiplyDouble()
    {
        double sum = 0;
        for (int i = 0; i < COUNT; i++)
            sum += doubles[i] * doubles[i + 1];
        return sum;
    }

    /// <summary>
    /// The largest quotient is about 100 / 0.01 = 10,000, so this sum has the same bound as that of
    /// the products.
    /// </summary>
    [Benchmark(OperationsPerInvoke = COUNT), BenchmarkCategory("divide")]
    public VInt Divide()
    {
        VInt sum = default;
        for (int i = 0; i < COUNT; i++)
            sum += fixedValues[i] / fixedValues[i + 1];
        return sum;
    }

    [Benchmark(Baseline = true, OperationsPerInvoke = COUNT), BenchmarkCategory("divide")]
    public double DivideDouble()
    {
        double sum = 0;
        for (int i = 0; i < COUNT; i++)
            sum += doubles[i] / doubles[i + 1];
        return sum;
    }

    /// <summary>
    /// Takes single values, so the two spare elements are not read.
    /// </summary>
    [Benchmark(OperationsPerInvoke = COUNT), BenchmarkCategory("square root")]
    public VInt Root()
    {
        VInt sum = default;
        for (int i = 0; i < COUNT; i++)
            sum += VInt.Sqrt(fixedValues[i]);
        return sum;
    }

    [Benchmark(Baseline = true, OperationsPerInvoke = COUNT), BenchmarkCategory("square root")]
    public double RootDouble()
    {
        double sum = 0;
        for (int i = 0; i < COUNT; i++)
            sum += Math.Sqrt(doubles[i]);
        return sum;
    }

    [Benchmark(OperationsPerInvoke = COUNT), BenchmarkCategory("sine")]
    public VInt Sine()
    {
        VInt sum = default;
        for (int i = 0; i < COUNT; i++)
            sum += VInt.Sin(fixedValues[i]);
        return sum;
    }

    /// <summary>
    /// Math.Sin takes radians, so values up to 100 span nearly 16 full turns and not just the first
    /// one.
    /// </summary>
    [Benchmark(Baseline = true, OperationsPerInvoke = COUNT), BenchmarkCategory("sine")]
    public double SineDouble()
    {
        double sum = 0;
        for (int i = 0; i < COUNT; i++)
            sum += Math.Sin(doubles[i]);
        return sum;
    }

    /// <summary>
    /// The vectors overlap: round 0 uses elements 0 to 2, round 1 elements 1 to 3.
    /// </summary>
    [Benchmark(OperationsPerInvoke = COUNT), BenchmarkCategory("vector length")]
    public VInt Length()
    {
        VInt sum = default;
        for (int i = 0; i < COUNT; i++)
            sum += new VInt3(fixedValues[i], fixedValues[i + 1], fixedValues[i + 2]).magnitude;
        return sum;
    }

    /// <summary>
    /// Written out by hand because Vector3 of System.Numerics holds single precision only.
    /// </summary>
    [Benchmark(Baseline = true, OperationsPerInvoke = COUNT), BenchmarkCategory("vector length")]
    public double LengthDouble()
    {
        double sum = 0;
        for (int i = 0; i < COUNT; i++)
            sum += Math.Sqrt(doubles[i] * doubles[i] + doubles[i + 1] * doubles[i + 1] + doubles[i + 2] * doubles[i + 2]);
        return sum;
    }

    /// <summary>
    /// Only x goes into the sum, which is enough to make the result used.
    /// </summary>
    [Benchmark(OperationsPerInvoke = COUNT), BenchmarkCategory("normalise")]
    public VInt Normalise()
    {
        VInt sum = default;
        for (int i = 0; i < COUNT; i++)
            sum += new VInt3(fixedValues[i], fixedValues[i + 1], fixedValues[i + 2]).normalized.x;
        return sum;
    }

    /// <summary>
    /// The baseline is in single precision here, and its time includes converting three doubles to
    /// float for each vector.
    /// </summary>
    [Benchmark(Baseline = true, OperationsPerInvoke = COUNT), BenchmarkCategory("normalise")]
    public float NormaliseFloat()
    {
        float sum = 0;
        for (int i = 0; i < COUNT; i++)
            sum += Vector3.Normalize(new Vector3((float)doubles[i], (float)doubles[i + 1], (float)doubles[i + 2])).X;
        return sum;
    }
}
