/** A PDF of one page that says only its title. */
export function pdfWithTitle(title: string): string {
  // Brackets and backslashes would break the PDF string, so only ASCII letters, digits,
  // underscores and spaces stay. That also makes a length in characters equal one in bytes.
  const text = `BT /F 28 Tf 72 700 Td (${title.replaceAll(/[^\w ]/g, '')}) Tj /F 13 Tf 0 -30 Td (A sample from the local backend.) Tj ET`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 612 792] /Contents 4 0 R /Resources << /Font << /F 5 0 R >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ];
  let body = '%PDF-1.4\n';
  let table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`;
  objects.forEach((object, at) => {
    // The offset must be read before the object is appended; the first is 9, the header's length.
    table += `${String(body.length).padStart(10, '0')} 00000 n \n`;
    body += `${at + 1} 0 obj\n${object}\nendobj\n`;
  });
  return `${body}${table}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${body.length}\n%%EOF`;
}
