using System.Globalization;
using Benchmarks;
using Talvo.Desktop;

NativeHeap.LimitReserves();

// Prints one line per measurement: name, value, unit. Arguments filter benchmarks by part of their class name.
foreach (var type in typeof(IBenchmark).Assembly.GetTypes().OrderBy(type => type.Name))
{
    if (!type.IsClass || !type.IsAssignableTo(typeof(IBenchmark)))
        continue;
    if (args.Length > 0 && !args.Any(part => type.Name.Contains(part, StringComparison.OrdinalIgnoreCase)))
        continue;
    foreach (var (name, value, unit) in ((IBenchmark)Activator.CreateInstance(type)!).Measure())
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name}, {value:0.###}, {unit}"));
}
