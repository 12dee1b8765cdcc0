/*
 * Carries one result to the program, which deconstructs it by position and prints it.
 */
namespace Benchmarks;

internal readonly record struct Measurement(string Name, double Value, string Unit);
